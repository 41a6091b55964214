import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { AssetCategory } from '@/engine/constants/AssetCategory';
import { RepositoryName } from '@/engine/constants/RepositoryName';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { ClipartData } from '@/engine/model/document/ClipartData';
import type { CompData } from '@/engine/model/document/CompData';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { EditableImageData } from '@/engine/model/document/EditableImageData';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { AssetData } from '@/engine/model/project/AssetData';
import type { FontAssetData } from '@/engine/model/project/FontAssetData';
import type { FontFaceAssetData } from '@/engine/model/project/FontFaceAssetData';
import { AssetCategoryList } from './AssetCategoryList';
import type { AssetsModel } from './AssetsModel';
import { LibraryPhotoRepositoryUtil } from './LibraryPhotoRepositoryUtil';
import { MobileAssetsUtil } from './MobileAssetsUtil';

declare module '@/engine/base/SG' {
  interface EngineSlots {
    assets?: AssetsManager;
  }
}

/** Asset id to the components that use the asset, in the order in which they were met. */
export type AssetUsers = Map<string, CompData[]>;

/** Fills the catalogue, and tells which assets a presentation needs. */
export class AssetsManager {
  constructor(private readonly assets: AssetsModel) {}

  /** The ids of all fonts. The app's own fonts come in at the first call, unless the catalogue has fonts by then. */
  listAllAssets(category: AssetCategory): string[] {
    if (category !== AssetCategory.FONT) {
      throw new Error('Unsupported asset category. Currently only fonts are supported.');
    }
    if (this.assets.font.length === 0) MobileAssetsUtil.listAppFonts();
    return this.assets.font.pluck('id');
  }

  /** A record replaces those of its id that the catalogue held before the call. */
  addAssets(list: Iterable<AssetData> | null | undefined, category: AssetCategory): void {
    const incoming = Array.from(list ?? []);
    if (incoming.length === 0) return;
    const listed = this.assets.getAllAssetsList(category);
    const known = new Set(listed.pluck('id'));
    for (const { id } of incoming) if (known.delete(id)) listed.removeWhere({ id });
    listed.pushArray(incoming);
  }

  /** The last font of a family wins. */
  addFontAssets(fonts: Iterable<FontAssetData>): void {
    for (const font of Array.from(fonts)) {
      this.assets.removeFontByFontFamily(font.displayFontFamily);
      this.assets.font.push(font);
    }
  }

  /** Null for a face that the family lacks: no other face stands in for it. */
  getFontFaceData(displayFontFamily: string, bold = false, italic = false): FontFaceAssetData | null {
    const font = this.assets.getFontByFontFamily(displayFontFamily);
    if (!font) return null;
    if (bold && italic) return font.boldItalic;
    if (italic) return font.italic;
    return bold ? font.bold : font.regular;
  }

  getUsedAssetsIdsInProject(category: AssetCategory, presentation: PresentationModel | null | undefined): AssetUsers {
    const users: AssetUsers = new Map();
    if (!presentation) return users;
    const photoSlots = () => presentation.getAllComps<ContentImageData>({ ofType: SlideCompType.CONTENT_IMAGE });
    switch (category) {
      case AssetCategory.CLIPART:
        for (const clipart of presentation.getAllComps<ClipartData>({ ofType: SlideCompType.CLIPART })) {
          this.addUsedAsset(users, clipart.assetId, clipart);
        }
        break;
      case AssetCategory.BACKGROUND:
        for (const { background } of presentation.slides) {
          const isCovered = background.applyPrimaryBackgroundToFullPage;
          const visible = isCovered ? [background.primary] : background.getAllBackgroundImages();
          for (const image of visible) {
            if (LibraryPhotoRepositoryUtil.isBackgroundPhoto(image.fileData)) {
              this.addUsedAsset(users, image.fileData!.id, image);
            }
          }
        }
        break;
      case AssetCategory.FRAME:
        for (const slot of photoSlots()) {
          if (slot.bitmapFrameId) this.addUsedAsset(users, slot.bitmapFrameId, slot);
        }
        break;
      case AssetCategory.MASK:
        for (const slot of photoSlots()) {
          if (slot.maskId) this.addUsedAsset(users, slot.maskId, slot);
        }
        break;
      case AssetCategory.THEME_PHOTO: {
        // Backgrounds that the slide's first one covers count, too: uncovering them needs the photo.
        const backgrounds = presentation.slides.map(({ background }) => background.getAllBackgroundImages()).flat();
        const images: EditableImageData[] = [...photoSlots(), ...backgrounds];
        for (const image of images) {
          if (image.fileData?.repository === RepositoryName.THEME_PHOTO) {
            this.addUsedAsset(users, image.fileData.id, image);
          }
        }
        break;
      }
      default:
        YolEditorEventLogger.handleEvent({
          event: 'AssetsManager.getUsedAssetsIdsInProject',
          level: 'error',
          trackAsError: true,
          showToUser: true,
          error: new Error(`listing used assets in category: ${category} isn't implemented`),
        });
    }
    return users;
  }

  addUsedAsset(users: AssetUsers, id: string, user: CompData): void {
    const known = users.get(id);
    if (known) known.push(user);
    else users.set(id, [user]);
  }

  /** The catalogue takes the assets that were saved with a presentation. */
  addAndClearPreSavedAssetsFromPresentation({ additionalFields }: PresentationModel): void {
    this.addAssets(additionalFields.assetsBackgroundData, AssetCategory.BACKGROUND);
    this.addAssets(additionalFields.assetsClipartData, AssetCategory.CLIPART);
    this.addAssets(additionalFields.assetsFrameData, AssetCategory.FRAME);
    this.addAssets(additionalFields.assetsMaskData, AssetCategory.MASK);
    this.addAssets(additionalFields.assetsThemePhotoData, AssetCategory.THEME_PHOTO);
  }

  /** What a presentation uses and the catalogue lacks; only categories in which something is missing. */
  getMissingAssets(presentation: PresentationModel | null | undefined): Map<AssetCategory, AssetUsers> {
    const missing = new Map<AssetCategory, AssetUsers>();
    for (const category of AssetCategoryList.allCategoriesWithAssetsUse) {
      const listed = new Set(this.assets.getAllAssetsList(category).pluck('id'));
      const used = this.getUsedAssetsIdsInProject(category, presentation);
      const lacking: AssetUsers = new Map([...used].filter(([id]) => !listed.has(id)));
      if (lacking.size > 0) missing.set(category, lacking);
    }
    return missing;
  }
}
