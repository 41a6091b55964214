import { Dimensions } from 'react-native';
import type { ImageSource } from '@/common/offer/ImageSource';

type Media = Pick<ImageSource, 'src'>;

export const ProductCardUtil = {
  /** Of a film, which is cut to the carousel's frame. */
  getCarouselSizes() {
    const { width } = Dimensions.get('window');
    return { width, height: (width * 4) / 3 };
  },

  /** Width to height of the carousel's frame. */
  getCarouselAspectRatio: () => 4 / 3,

  isMediaVimeoVideo: (src: string): boolean => src.includes('vimeo'),

  findOnlyVimeoVideoIndexes: (items: readonly Media[]): number[] =>
    items.flatMap(({ src }, index) => (ProductCardUtil.isMediaVimeoVideo(src) ? index : [])),
};
