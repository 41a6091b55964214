import type { ImageStyle, StyleProp } from 'react-native';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CustomImage } from './CustomImage';

interface ProjectThumbnailProps {
  /** Address of the project's picture. */
  source?: string;
  size?: number;
  /** The file is written anew under the same address: what was shown before must not come back. */
  isRewritten?: boolean;
  style?: StyleProp<ImageStyle>;
}

export function ProjectThumbnail({ source, size = 112, isRewritten = false, style }: ProjectThumbnailProps) {
  const { color, radius } = useTheme();
  return (
    <CustomImage
      source={{ uri: source }}
      placeholder="project_thumbnail_placeholder"
      cachePolicy={isRewritten ? 'none' : undefined}
      style={[
        { width: size, height: size, borderWidth: 1.5, borderColor: color.gray[200], borderRadius: radius[2] },
        style,
      ]}
    />
  );
}
