import type { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { ContentImageOrnament } from './ContentImageOrnament';
import type { ContentImagesBoundingRect } from './ContentImagesBoundingRect';
import type { ThemePageContentImageRectsName } from './ThemePageContentImageRectsNames';
import type { ThemePageType } from './ThemePageType';

export const ThemePageCreationSourceType = {
  FROM_SLIDE: 'fromSlide',
  FROM_THEME_PAGE: 'fromThemePage',
} as const;

export type ThemePageCreationSourceType =
  (typeof ThemePageCreationSourceType)[keyof typeof ThemePageCreationSourceType];

/** A page design that automatic creation may give to a slide. It has one area over the whole slide, or halves. */
export interface ThemePageInfo extends Record<ThemePageContentImageRectsName, ContentImagesBoundingRect | null> {
  id: string;
  creationSource: {
    creationSourceType: ThemePageCreationSourceType;
    baseThemePageId: string | null;
  };
  pageType: ThemePageType;
  /** Joined as soon as one photo slot lies across the fold. */
  workspaceSplit: WorkspaceSplit;
  /** The slide that the page was read from. Copy it before changing anything. */
  slide: SlideData;
  /** No area takes a collage. */
  isFixedImageCount: boolean;
  /** The fewest photos that the page takes. */
  imageCountFrom: number;
  /** The place of the source slide in the theme. */
  sequenceIdx: number;
}

/** The ornaments that the photo slots of one theme page carry, area by area. */
export interface ThemePageOrnamentsData {
  themePageId: string;
  workspaceOrnamentsData: Map<ThemePageContentImageRectsName, (ContentImageOrnament | null)[] | undefined>;
}
