import { SM } from '@/engine/settings/SM';

/** The font families that the customer used last, newest first. */
export class RecentlyUsedFontsActions {
  static setRecentlyUsedFonts(fontFamily: string): void {
    const fonts = SM.projectSettings.recentlyUsedFontsFamily;
    fonts.remove(fontFamily);
    fonts.unshift(fontFamily);
    fonts.splice(SM.settings.defaultRecentlyUsedFontCount);
  }

  static clearRecentlyUsedFonts(): void {
    SM.projectSettings.recentlyUsedFontsFamily.clear();
  }
}
