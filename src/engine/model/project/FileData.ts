import { AFDataObject } from '@/engine/base/AFDataObject';

/** Refers to an image file. */
export class FileData extends AFDataObject {
  static className = 'FileData';

  id: string;
  /** Where the file lives; the id counts within it. */
  repository: string;

  constructor(id = '', repository = '') {
    super();
    this.id = id;
    this.repository = repository;
  }

  toString(): string {
    return `${this.repository} id: ${this.id}`;
  }
}
