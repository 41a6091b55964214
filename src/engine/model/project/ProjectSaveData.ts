import { AFDataObject } from '@/engine/base/AFDataObject';
import { ProjectExtraData } from './ProjectExtraData';

/** The last save of a project. */
export class ProjectSaveData extends AFDataObject {
  static className = 'ProjectSaveData';
  static recordClasses = { extraData: ProjectExtraData };

  pageCount = 0;
  /** Adapting the presentation to the project then empties every slot that holds no theme photo. */
  clearPhotosRequired = false;
  extraData = new ProjectExtraData();
  /** Address of the saved presentation document. */
  url = '';
}
