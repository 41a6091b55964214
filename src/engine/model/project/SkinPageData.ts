import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import { SkinLayerData } from './SkinLayerData';

/** One page of a skin. */
export class SkinPageData extends AFDataObject {
  static className = 'SkinPageData';
  static recordClasses = { layers: SkinLayerData };

  /** Drawn in list order within their depth. */
  layers = new BindArray<SkinLayerData>();
}
