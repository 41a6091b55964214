import { CompData } from './CompData';

/** A group of components. Its kind stays that of a plain component. */
export class GroupCompData extends CompData {
  static className = 'GroupCompData';
}
