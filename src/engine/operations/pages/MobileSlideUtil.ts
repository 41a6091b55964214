/*
 * Answers two questions about how a book's pages come about, and brings a project's slide orders
 * in line with its presentation. The first two methods only read product data and settings, while
 * the last one changes the project.
 */
import { ProductType } from '@/engine/constants/ProductType';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import { EditorTypeUtil } from '@/engine/model/product/EditorTypeUtil';
import type { ProductData } from '@/engine/model/product/ProductData';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import { SlideCopyData } from '@/engine/model/project/SlideCopyData';
import { SM } from '@/engine/settings/SM';
import { AdditionalFieldId } from './AdditionalFieldId';
import { ProjectActions } from './ProjectActions';

export class MobileSlideUtil {
  /** The app lays such a book out by itself. */
  static isInSmartMode({ productType }: ProductFamily, product: ProductData | null | undefined): boolean {
    const flag = product?.getAdditionalFieldById(AdditionalFieldId.ENABLE_SMART);
    // A missing product or field counts as off, and the flag's case doesn't matter.
    return flag?.toLowerCase() === 'true' && productType === ProductType.PHOTOBOOK;
  }

  /** The number of chosen photos decides the number of pages. */
  static isPhotoCountControlMode(family: ProductFamily): boolean {
    return !EditorTypeUtil.isPrints(family) && SM.settings.mobileSetPagesBasedOnPhotosCountMode;
  }

  /** Orders every slide, once unless it says otherwise, and nothing else. */
  static syncSlideCopiesWithSlides(project: ProjectData, presentation: PresentationModel): void {
    // Gathered over all attribute combinations, so a slide ordered under any of them isn't ordered
    // again.
    const ordered = new Set(project.params.map(({ slideCopiesAF }) => slideCopiesAF.pluck('slideId')).flat());
    const missing = presentation.slides.filter(({ id }) => !ordered.has(id));
    // New orders go to the first combination; a project without one gets none.
    project.params.get(0)?.slideCopiesAF.pushArray(missing.map(({ id }) => new SlideCopyData(id, 1)));
    // Drops the orders whose slide is gone; those just added belong to existing slides and stay.
    ProjectActions.removeSlideCopiesWithoutSlide(project, presentation);
  }
}
