import { use } from 'react';
import { ImageErrorReporter } from '@/ui/components/ImageErrorReporter';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { GridImageProps } from './GridImage';

/**
 * The browser's bare image. The app's image view takes several times as long to appear, which shows where dozens
 * appear at once; a new element for each photo never shows the one before.
 */
export function GridImage({ uri }: GridImageProps) {
  const { color, radius } = useTheme();
  const report = use(ImageErrorReporter);
  return (
    <img
      key={uri}
      src={uri}
      alt=""
      draggable={false}
      decoding="async"
      onError={() =>
        report({ source: { uri }, displayOptimization: 'list', testID: undefined, error: 'The photo did not load.' })
      }
      style={{
        flex: 1,
        minHeight: 0,
        width: '100%',
        objectFit: 'cover',
        borderRadius: radius[2],
        backgroundColor: color.gray[200],
        // A held finger would open the browser's menu for pictures.
        pointerEvents: 'none',
      }}
    />
  );
}
