import type { AssetsModel } from '@/engine/assets/AssetsModel';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { ProductData } from '@/engine/model/product/ProductData';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import type { ProjectData } from '@/engine/model/project/ProjectData';

/** The documents of the open project. Every operation of the engine takes them as its last argument. */
export interface EditorSegments {
  /** Stored projects may come without one. */
  product?: ProductData | null | undefined;
  productFamily: ProductFamily;
  project: ProjectData;
  presentation: PresentationModel;
  /** The asset catalogue, in what creating, opening and changing a project hand back. */
  assets?: AssetsModel;
}
