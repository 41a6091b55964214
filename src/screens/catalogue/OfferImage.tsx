import type { ImageProps } from 'expo-image';
import type { ImageSource } from '@/common/offer/ImageSource';
import { CustomImage, type CustomImageProps } from '@/ui/components/pictures/CustomImage';

interface OfferImageProps extends Pick<
  ImageProps,
  'contentFit' | 'placeholderContentFit' | 'contentPosition' | 'autoplay'
> {
  image: Pick<ImageSource, 'src'>;
  placeholder?: 'background_image_placeholder' | 'background_image_placeholder_white';
  style?: CustomImageProps['style'];
}

/** A picture of the shop. It fades in over its placeholder, in a frame that has its size from the start. */
export const OfferImage = ({ image, ...props }: OfferImageProps) => (
  <CustomImage source={{ uri: image.src }} transition={250} {...props} />
);
