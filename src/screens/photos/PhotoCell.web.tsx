import { type CSSProperties, use, useCallback } from 'react';
import { ImageErrorReporter } from '@/ui/components/pictures/ImageErrorReporter';
import { useBareTouches } from '@/ui/components/touch/useBareTouches';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { drawInTurn } from './drawInTurn';
import { namePhoto } from './namePhoto';
import type { PhotoCellProps } from './PhotoCell';

const longPressTime = 300;

/**
 * Bare elements of the browser: dozens of cells appear at once when the grid jumps, and the app's own views and images
 * take several times as long.
 */
export function PhotoCell({ photo, isChosen, isBusy, press, index, top, left, size, children }: PhotoCellProps) {
  const { id, uri } = photo;
  const { color, radius } = useTheme();
  const report = use(ImageErrorReporter);
  const frame: CSSProperties = {
    position: 'absolute',
    top,
    left,
    boxSizing: 'border-box',
    width: size,
    height: size,
    padding: 1,
    // Of the outer edge: the grey inside gets the picture's own corners.
    borderRadius: radius[2] + 1,
    background: `${color.gray[200]} content-box`,
    cursor: 'pointer',
  };
  // The library's small pictures hold no more.
  const scale = Math.min(window.devicePixelRatio, 2);
  const side = Math.round((size - 2) * scale);
  const draw = useCallback(
    (canvas: HTMLCanvasElement) => {
      const empty = drawInTurn(canvas, { uri, side, radius: radius[2] * scale }, () =>
        report({ source: { uri }, displayOptimization: 'list', testID: undefined, error: 'The photo did not load.' }),
      );
      return () => {
        empty();
        // The cell comes back with another photo, which somebody at a keyboard would choose without having gone there.
        if (canvas.parentElement === document.activeElement) canvas.parentElement?.blur();
      };
    },
    [uri, side, scale, radius, report],
  );
  const touches = useBareTouches({
    onPress: () => press.onPress(id),
    onLongPress: () => press.onLongPress(id),
    longPressTime,
  });
  return (
    <div
      role="button"
      tabIndex={0}
      aria-label={namePhoto(photo, index)}
      aria-pressed={isChosen}
      aria-busy={isBusy}
      {...touches}
      style={frame}
    >
      <canvas
        ref={draw}
        role="img"
        aria-label={id}
        width={side}
        height={side}
        // A held finger would open the browser's menu for pictures.
        style={{ display: 'block', width: '100%', height: '100%', pointerEvents: 'none' }}
      />
      {children}
    </div>
  );
}
