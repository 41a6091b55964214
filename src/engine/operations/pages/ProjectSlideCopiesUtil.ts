import { EditorTypeUtil } from '@/engine/model/product/EditorTypeUtil';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';

export class ProjectSlideCopiesUtil {
  /** Each print is ordered by itself, so its order comes and goes with its slide. */
  static shouldModifySlideCopies(family: ProductFamily): boolean {
    return EditorTypeUtil.isPrints(family);
  }
}
