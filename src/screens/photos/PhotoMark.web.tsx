/*
 * Draws the browser's mark of a chosen photo: a frame just inside the cell and a badge in its
 * lower right corner, with a tick for one copy and the number for more.
 */
import type { CSSProperties } from 'react';
import { NamedImage } from '@/ui/components/pictures/NamedImage';
import { CaptionBold } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

const check = { width: 12, height: 9 };

/** Bare elements, as in the cell: a drag marks a dozen photos at once. */
export function PhotoMark({ count }: { count: number }) {
  const { color, radius } = useTheme();
  const frame: CSSProperties = {
    position: 'absolute',
    inset: 1,
    boxSizing: 'border-box',
    border: `3px solid ${color.brand[200]}`,
    borderRadius: radius[2],
    pointerEvents: 'none',
  };
  // Placed from the inside of the frame's border: 1 + 3 + 3.5 puts it 7.5 from the edge of the
  // cell. Its least width equals its height, so one digit gives a circle and a longer number
  // widens it.
  const badge: CSSProperties = {
    position: 'absolute',
    right: 3.5,
    bottom: 3.5,
    boxSizing: 'border-box',
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 22,
    height: 22,
    padding: '0 3px',
    border: `2px solid ${color.white}`,
    borderRadius: 11,
    backgroundColor: color.brand[200],
  };
  return (
    <div data-testid="photo-mark" style={frame}>
      <div style={badge}>
        {count > 1 ? (
          <CaptionBold style={{ color: color.white }}>{count}</CaptionBold>
        ) : (
          <NamedImage name="icon_check_photo" tintColor={color.white} style={check} />
        )}
      </div>
    </div>
  );
}
