import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';

/** Base of the asset records, which documents refer to by id. */
export class AssetData extends AFDataObject {
  static className = 'AssetData';

  id = '';
  /** Ids of the asset's tags. */
  tags = new BindArray<string>();
  url = '';
}
