import { CalendarEventMarkerType } from '@/editor/kinds/CalendarEventMarkerType';
import { UnitsUtil } from '@/editor/util/UnitsUtil';

interface Size {
  readonly width: number;
  readonly height: number;
}

interface MarkedLabel {
  readonly text: string;
  readonly textAlign?: string;
  readonly justifyContent?: string;
}

export interface CelebrationStyle extends Size {
  readonly position: 'absolute';
  readonly left: number;
  readonly top: number;
  readonly zIndex: 0;
}

const { ANNIVERSARY, BIRTHDAY, GRADUATION, PARTY, WEDDING, OTHER } = CalendarEventMarkerType;

const iconSizes: Record<CalendarEventMarkerType, Size> = {
  [ANNIVERSARY]: { width: 32, height: 32 },
  [BIRTHDAY]: { width: 11, height: 14 },
  [GRADUATION]: { width: 18, height: 14 },
  [PARTY]: { width: 11, height: 13 },
  [WEDDING]: { width: 18, height: 14 },
  [OTHER]: { width: 12, height: 12 },
};

// In fractions of the font size.
const characterWidth = 0.6;
const widthOfOne = 0.3;
const lineHeight = 1.2;

const estimateTextWidth = (text: string): number =>
  Array.from(text).reduce((width, character) => width + (character === '1' ? widthOfOne : characterWidth), 0);

/** Where the start of something lies whose middle is that of a text, or of the box for texts in its middle. */
function align(side: 'start' | 'end' | 'middle', box: number, text: number, marker: number): number {
  if (side === 'start') return (text - marker) / 2;
  return side === 'end' ? box - (marker + text) / 2 : (box - marker) / 2;
}

export const CalendarCelebrationUtil = {
  /** Events that were made elsewhere may have a type that has no icon: they get the ring. */
  getIconSize: (type: string): Size =>
    Object.hasOwn(iconSizes, type) ? iconSizes[type as CalendarEventMarkerType] : iconSizes[OTHER],

  /**
   * A marker stands behind the day's number, which is as wide and high as estimated here: measuring every number would
   * take as long as drawing the month. `fontSize` is in points, the sizes are those on the screen.
   */
  getCelebrationStyle(
    labelSize: Size,
    markerType: string,
    label: MarkedLabel,
    fontSize: number,
    multiplier: number,
    scale: number,
    margin: number,
    dpi: number,
  ): CelebrationStyle {
    const font = Math.round(UnitsUtil.pt2px(fontSize, dpi));
    const text = { width: font * estimateTextWidth(label.text) * scale, height: font * lineHeight * scale };
    const icon = CalendarCelebrationUtil.getIconSize(markerType);
    const height = text.height * multiplier;
    const width = (height / icon.height) * icon.width;
    const inset = margin * scale;
    const room = { width: labelSize.width - 2 * inset, height: labelSize.height - 2 * inset };
    const across = label.textAlign === 'left' ? 'start' : label.textAlign === 'right' ? 'end' : 'middle';
    const down =
      label.justifyContent === 'flex-start' ? 'start' : label.justifyContent === 'flex-end' ? 'end' : 'middle';
    return {
      position: 'absolute',
      left: align(across, room.width, text.width, width) + inset,
      top: align(down, room.height, text.height, height) + inset,
      width,
      height,
      zIndex: 0,
    };
  },
};
