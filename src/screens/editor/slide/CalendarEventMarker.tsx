/*
 * Draws the picture for an event's type as an SVG with one filled path and, for some types, a
 * stroked one. The paths are written in the units of the type's nominal size, which becomes the
 * viewBox, so a picture can be shown at another size without touching them. Without `size` the
 * nominal size is also the size on the screen.
 */
import type { ViewStyle } from 'react-native';
import { CalendarEventMarkerType } from '@/editor/kinds/CalendarEventMarkerType';
import { CalendarCelebrationUtil } from '@/screens/editor/geometry/CalendarCelebrationUtil';
import { Path, Svg } from '@/ui/components/pictures/Svg';
import { circle } from '@/ui/icons/shapes';

interface CalendarEventMarkerProps {
  /** Events that were made elsewhere may have a type that is not ours. */
  type: string;
  /** Black when absent. */
  decoratorColor?: string;
  size?: { readonly width: number; readonly height: number };
  /** Goes over the size. */
  style?: ViewStyle;
}

interface Artwork {
  /**
   * Filled by the even-odd rule, so a shape within another one leaves a hole, as the inner circle
   * of `OTHER` does.
   */
  readonly fill: string;
  /**
   * Stroked and not filled. Its thickness is in viewBox units, so it grows with the picture.
   */
  readonly line?: string;
}

const { ANNIVERSARY, BIRTHDAY, GRADUATION, PARTY, WEDDING, OTHER } = CalendarEventMarkerType;

/**
 * Starts at the left end and returns there by two half arcs. For the lowest balloon, `ellipse(5.5,
 * 5.1, 1.9, 2.3)`, that is from 3.6 by 3.8 to the right and 3.8 back.
 */
const ellipse = (x: number, y: number, rx: number, ry: number) =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0z`;

/** Drawn in the sizes of `CalendarCelebrationUtil`. */
const artworks: Record<CalendarEventMarkerType, Artwork> = {
  [ANNIVERSARY]: {
    fill: 'M16 28.5C5.5 20.6 2.5 15.2 2.5 10.6 2.5 6.4 5.7 3.5 9.3 3.5c2.7 0 5.2 1.5 6.7 4.1 1.5-2.6 4-4.1 6.7-4.1 3.6 0 6.8 2.9 6.8 7.1 0 4.6-3 10-13.5 17.9z',
  },
  [BIRTHDAY]: {
    fill: ellipse(2.3, 3.1, 1.9, 2.3) + ellipse(8.7, 3.1, 1.9, 2.3) + ellipse(5.5, 5.1, 1.9, 2.3),
    line: 'M2.6 5.4Q3.4 9 5.5 13.4Q7.6 9 8.4 5.4M5.5 7.4V13.4',
  },
  [GRADUATION]: {
    fill: 'M9 1L17.5 4.7 9 8.4.5 4.7zM4 7.4v3.1c0 1.4 2.4 2.5 5 2.5s5-1.1 5-2.5V7.4L9 9.6zM16 9.6c.7 0 1 .9 1 2.9h-2c0-2 .3-2.9 1-2.9z',
    line: 'M16 5.3V10',
  },
  [PARTY]: {
    fill: `${ellipse(2.3, 11, 1.9, 1.6)}${ellipse(8.7, 9.7, 1.9, 1.6)}M3.4 2.6L10.6 1v8.7h-.9V4.1L4.3 5.3V11h-.9z`,
  },
  [WEDDING]: {
    fill: 'M4.41.89L8.79 2.31 7.48 5.67Q6.27 8.12 4.56 7.88 3.04 7.07 3.49 4.37zM4.41 7.2L5.08 7.41 3.72 11.6 3.05 11.38zM1.55 10.68L5.35 11.92 5.07 12.77 1.27 11.54zM9.21 2.31L13.59.89 14.51 4.37Q14.96 7.07 13.44 7.88 11.73 8.12 10.52 5.67zM12.92 7.41L13.59 7.2 14.95 11.38 14.28 11.6zM12.65 11.92L16.45 10.68 16.73 11.54 12.93 12.77z',
  },
  [OTHER]: { fill: circle(6, 6, 6) + circle(6, 6, 3.9) },
};

/** What an event is about, as a small picture. */
export function CalendarEventMarker({ type, decoratorColor = '#000', size, style }: CalendarEventMarkerProps) {
  const nominalSize = CalendarCelebrationUtil.getIconSize(type);
  // An unknown type gets the picture of `OTHER`. Only own keys count, so that a type such as
  // `toString` does not find an inherited member.
  const { fill, line } = Object.hasOwn(artworks, type) ? artworks[type as CalendarEventMarkerType] : artworks[OTHER];
  const { width, height } = size ?? nominalSize;
  return (
    <Svg
      viewBox={`0 0 ${nominalSize.width} ${nominalSize.height}`}
      style={{ width, height, ...style }}
      aria-hidden={true}
      testID="CalendarEventMarker"
    >
      <Path d={fill} fill={decoratorColor} fillRule="evenodd" />
      {line ? <Path d={line} fill="none" stroke={decoratorColor} strokeWidth={0.5} strokeLinecap="round" /> : null}
    </Svg>
  );
}
