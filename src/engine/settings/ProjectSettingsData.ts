import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';

/** A choice for the whole project, off until the user makes it. */
export interface ProjectOption {
  value: unknown;
  isEnabled: boolean;
}

const createOption = (): ProjectOption => ({ value: null, isEnabled: false });

/** What the user has chosen for the project as a whole. */
export class ProjectSettingsData extends AFDataObject {
  static className = 'ProjectSettingsData';

  dynamicLayoutPhotosGap = createOption();
  dynamicLayoutMargin = createOption();
  desiredPagesCount = createOption();
  slidesBackgroundColor = createOption();
  photosFrame = createOption();
  fonts = createOption();
  photosDensity = createOption();
  photoSelectionMode = createOption();
  /** Laid over the initial settings of every new text. */
  defaultFontPreset: Record<string, unknown> | null = null;
  savedFontsPresets = new BindArray<unknown>();
  recentlyUsedColors = new BindArray<unknown>();
  /** Newest first. */
  recentlyUsedFontsFamily = new BindArray<string>();
}
