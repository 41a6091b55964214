import { AFDataObject } from '@/engine/base/AFDataObject';

/** A photo of the customer's that the document uses. */
export class UsedPhoto extends AFDataObject {
  static className = 'UsedPhoto';

  id: string;
  name: string;

  constructor(id = '', name = '') {
    super();
    this.id = id;
    this.name = name;
  }
}
