import { CustomImage } from '@/ui/components/CustomImage';
import { useTheme } from '@/ui/theme/ThemeProvider';

export interface GridImageProps {
  photoId: string;
  uri: string;
}

export const GridImage = ({ photoId, uri }: GridImageProps) => (
  <CustomImage
    source={{ uri }}
    displayOptimization="list"
    recyclingKey={photoId}
    style={{ flex: 1, borderRadius: useTheme().radius[2] }}
  />
);
