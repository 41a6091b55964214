import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { ProductData } from '@/engine/model/product/ProductData';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import type { ProjectData } from '@/engine/model/project/ProjectData';

/** The documents of one open project, which the engine's operations take as their last argument, `appModels`. */
export interface EditorSegments {
  /** Absent after a change of attributes. */
  product?: ProductData | null;
  productFamily: ProductFamily;
  project: ProjectData;
  presentation: PresentationModel;
}
