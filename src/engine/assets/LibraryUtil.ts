import type { RepositoryName } from '@/engine/constants/RepositoryName';
import { FileData } from '@/engine/model/project/FileData';

export class LibraryUtil {
  static getFileData(id: string, repository: RepositoryName): FileData {
    return new FileData(id, repository);
  }
}
