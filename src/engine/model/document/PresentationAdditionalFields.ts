import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import { FontAssetData } from '@/engine/model/project/FontAssetData';
import { FrameAssetData } from '@/engine/model/project/FrameAssetData';
import { ImageAssetData } from '@/engine/model/project/ImageAssetData';
import { SimpleProjectParamsData } from '@/engine/model/project/SimpleProjectParamsData';
import { UsedPhoto } from './UsedPhoto';
import { UserCelebrationData } from './UserCelebrationData';

/** What a presentation holds beside its slides. */
export class PresentationAdditionalFields extends AFDataObject {
  static className = 'PresentationAdditionalFields';
  static recordClasses = {
    userCelebrations: UserCelebrationData,
    fontAssetData: FontAssetData,
    assetsBackgroundData: ImageAssetData,
    assetsClipartData: ImageAssetData,
    assetsFrameData: FrameAssetData,
    assetsMaskData: ImageAssetData,
    assetsThemePhotoData: ImageAssetData,
    projectParams: SimpleProjectParamsData,
    usedPhotos: UsedPhoto,
  };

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
