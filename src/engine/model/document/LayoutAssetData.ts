import { LayoutDownloadStatus } from '@/engine/constants/LayoutDownloadStatus';
import { LayoutType } from '@/engine/constants/LayoutType';
import { AssetData } from '@/engine/model/project/AssetData';

/** The catalogue's entry of a layout that can be applied to a slide. */
export class LayoutAssetData extends AssetData {
  static className = 'LayoutAssetData';

  imageCount = 0;
  textCount = 0;
  layoutType: LayoutType = LayoutType.SINGLE_PAGE;
  /** The layout document, once it was fetched. */
  downloadedJson: unknown = null;
  downloadStatus: LayoutDownloadStatus = LayoutDownloadStatus.DOWNLOAD_NOT_TRIGGERED;

  constructor() {
    super();
    this.markAsNonSerializable('downloadedJson');
  }
}
