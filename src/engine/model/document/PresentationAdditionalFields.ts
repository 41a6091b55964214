import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import type { UsedPhoto } from '@/engine/model/document/UsedPhoto';
import type { UserCelebrationData } from '@/engine/model/document/UserCelebrationData';
import type { FontAssetData } from '@/engine/model/project/FontAssetData';
import type { FrameAssetData } from '@/engine/model/project/FrameAssetData';
import type { ImageAssetData } from '@/engine/model/project/ImageAssetData';
import type { SimpleProjectParamsData } from '@/engine/model/project/SimpleProjectParamsData';

/** What a presentation holds beside its slides. */
export class PresentationAdditionalFields extends AFDataObject {
  static className = 'PresentationAdditionalFields';

  /** A text such as "#ff0000". */
  borderColor = '';
  userCelebrations = new BindArray<UserCelebrationData>();
  /** Handed on as it was stored. */
  calendarStartingDate: unknown = null;
  fontAssetData = new BindArray<FontAssetData>();
  assetsBackgroundData = new BindArray<ImageAssetData>();
  assetsClipartData = new BindArray<ImageAssetData>();
  assetsFrameData = new BindArray<FrameAssetData>();
  assetsMaskData = new BindArray<ImageAssetData>();
  assetsThemePhotoData = new BindArray<ImageAssetData>();
  themeId: string | null = null;
  themeCoverId: string | null = null;
  themeBlockId: string | null = null;
  /** The attribute combinations as they go with an order. */
  projectParams = new BindArray<SimpleProjectParamsData>();
  usedPhotos = new BindArray<UsedPhoto>();
}
