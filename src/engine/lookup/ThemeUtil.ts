import { BindArray } from '@/engine/base/BindArray';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import type { AssetCategory } from '@/engine/constants/AssetCategory';
import { ProductType } from '@/engine/constants/ProductType';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { AssetTagData } from '@/engine/model/project/AssetTagData';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import type { ThemeData } from '@/engine/model/project/ThemeData';
import { FindSlideUtil, type SlideReference } from './FindSlideUtil';
import { pickPhotobookPart } from './pickPhotobookPart';
import { ProjectParamsUtil } from './ProjectParamsUtil';

/** Which theme a slide uses. */
export class ThemeUtil {
  static getThemeBySlideIndex(slide: SlideReference, appModels: EditorSegments): ThemeData | null {
    const { productFamily, project, presentation } = appModels;
    switch (productFamily.productType) {
      case ProductType.PHOTOBOOK: {
        const index = FindSlideUtil.getSlideIndex(slide, presentation);
        return pickPhotobookPart(index, project.coverTheme, project.blockTheme);
      }
      case ProductType.CALENDAR:
      case ProductType.SIMPLE_PRODUCT:
      case ProductType.CANVAS:
        return project.theme;
      case ProductType.PRINTS: {
        const slideId = FindSlideUtil.getSlideId(slide, presentation);
        return (slideId !== undefined && ProjectParamsUtil.getParamsForSlide(slideId, project)?.theme) || null;
      }
      default:
        YolEditorEventLogger.handleEvent({
          showToUser: true,
          level: 'error',
          trackAsError: true,
          error: new Error(`Product type:${productFamily.productType} does not define where to look for theme`),
        });
        return null;
    }
  }

  /** Each tag once, where it occurs first. */
  static getAllThemeTags(category: AssetCategory, project: ProjectData): BindArray<AssetTagData> {
    const tags = new BindArray<AssetTagData>();
    const known = new Set<string>();
    for (const theme of [project.theme, project.coverTheme, project.blockTheme]) {
      for (const tag of theme?.getTags(category) ?? []) {
        if (!known.has(tag.id)) tags.push(tag);
        known.add(tag.id);
      }
    }
    return tags;
  }
}
