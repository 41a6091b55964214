import { type CSSProperties, type MouseEvent, type PointerEvent, use, useCallback, useRef } from 'react';
import { ImageErrorReporter } from '@/ui/components/pictures/ImageErrorReporter';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { drawInTurn } from './drawInTurn';
import type { PhotoCellProps } from './PhotoCell';
import type { PhotoPress } from './usePhotoPress';

const longPressTime = 300;
/** Points that a resting finger may move. */
const restingDistance = 10;

/**
 * Bare elements of the browser: dozens of cells appear at once when the grid jumps, and the app's own views and images
 * take several times as long.
 */
export function PhotoCell({ photoId, uri, press, top, left, size, children }: PhotoCellProps) {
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
  return (
    <div role="button" tabIndex={0} aria-label={photoId} {...useTouches(photoId, press)} style={frame}>
      <canvas
        ref={draw}
        width={side}
        height={side}
        // A held finger would open the browser's menu for pictures.
        style={{ display: 'block', width: '100%', height: '100%', pointerEvents: 'none' }}
      />
      {children}
    </div>
  );
}

/** Tells a tap from a long press and from the start of a drag. */
function useTouches(photoId: string, press: PhotoPress) {
  const touch = useRef<{ x: number; y: number; timer: ReturnType<typeof setTimeout>; isOver: boolean }>(undefined);
  const end = () => clearTimeout(touch.current?.timer);
  return {
    onPointerDown({ clientX: x, clientY: y }: PointerEvent) {
      end();
      const timer = setTimeout(() => {
        if (touch.current) touch.current.isOver = true;
        dropNextClick();
        press.onLongPress(photoId);
      }, longPressTime);
      touch.current = { x, y, timer, isOver: false };
    },
    onPointerMove({ clientX, clientY }: PointerEvent) {
      const { current } = touch;
      if (!current || Math.hypot(clientX - current.x, clientY - current.y) <= restingDistance) return;
      current.isOver = true;
      end();
    },
    onPointerUp: end,
    onPointerCancel: end,
    onClick() {
      if (!touch.current?.isOver) press.onPress(photoId);
    },
    /** The right mouse button and the menu key stand in for the held finger. */
    onContextMenu(event: MouseEvent) {
      event.preventDefault();
      if ((event.nativeEvent as globalThis.PointerEvent).pointerType === 'touch') return;
      end();
      press.onLongPress(photoId);
    },
    onKeyDown(event: { key: string; preventDefault(): void }) {
      if (event.key !== 'Enter' && event.key !== ' ') return;
      event.preventDefault();
      press.onPress(photoId);
    },
  };
}

/** The finger still rests on the photo; lifted, it would press what has opened below it. */
function dropNextClick(): void {
  const drop = (event: Event) => event.stopPropagation();
  window.addEventListener('click', drop, { capture: true, once: true });
  const isLifted = () => setTimeout(() => window.removeEventListener('click', drop, { capture: true }), 50);
  window.addEventListener('pointerup', isLifted, { capture: true, once: true });
}
