import type { LayoutType } from '@/engine/constants/LayoutType';
import type { CompData } from '@/engine/model/document/CompData';
import type { ContentImageInfo } from './ContentImageInfo';

/** One generated collage. */
export interface PhotoCollageLayoutInfo {
  layoutInfo: {
    /** Equal for collages of one shape. */
    assetId: string;
    /** One entry a photo, in the order of the photos. */
    contentImagesInfo: ContentImageInfo[];
    type: LayoutType;
    /** Text labels, then photo slots. */
    components: CompData[];
  };
  /** Photo ids by the ids of their slots. */
  componentsMap: Map<string, string>;
  photoCollageGeneratorInfo: { name: string; score: number };
  /** An error: the lower, the better. */
  layoutScore: number;
  weightOfGeneratorErrorScore: number;
}
