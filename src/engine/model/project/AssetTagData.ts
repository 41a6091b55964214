import { AFDataObject } from '@/engine/base/AFDataObject';
import { ObjectUtil } from '@/engine/base/ObjectUtil';

/** A tag that groups assets; assets name their tags by id. */
export class AssetTagData extends AFDataObject {
  static className = 'AssetTagData';

  id = ObjectUtil.generateId();
  name = '';
}
