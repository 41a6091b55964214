import { CompData } from '@/engine/model/document/CompData';

/** A group of components. Its kind stays that of a plain component. */
export class GroupCompData extends CompData {
  static className = 'GroupCompData';
}
