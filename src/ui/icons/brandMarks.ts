import type { Brand } from '@/common/Brand';
import type { Shape } from './Picture';
import { circle } from './shapes';

interface BrandMark {
  /** Colours behind the mark, from top to bottom. */
  readonly ground: readonly [string, string];
  /** The first letter of the brand's name framing a photo, on a grid of 1024. */
  readonly shapes: readonly Shape[];
}

const ink = '#212121';
const white = '#FFFFFF';
const print =
  'M386 226H586a150 150 0 0 1 150 150V576a150 150 0 0 1-150 150H386a150 150 0 0 1-150-150V376a150 150 0 0 1 150-150Z';
const bow = 'M304 262h190a250 250 0 0 1 0 500H304Z';

/** The lines reach over the edges of the pictures, so that nothing needs clipping. */
export const brandMarks: Record<Brand, BrandMark> = {
  quillmere: {
    ground: ['#FED900', '#FED900'],
    shapes: [
      { d: print, fill: white },
      { d: circle(556, 412, 68), fill: '#FF626D' },
      {
        d: 'M236 540c90-50 170-40 250 14s170 50 250 0V576a150 150 0 0 1-150 150H386a150 150 0 0 1-150-150Z',
        fill: '#138AAE',
      },
      { d: print, stroke: ink, strokeWidth: 84 },
      { d: 'M586 556c158 14 244 106 270 274c-160-16-258-112-270-274Z', fill: ink },
      { d: 'M664 636L776 748', stroke: '#FED900', strokeWidth: 16 },
    ],
  },
  dalvenport: {
    ground: ['#FC005D', '#FC005D'],
    shapes: [
      { d: bow, fill: '#FF9990' },
      { d: circle(558, 420, 64), fill: white },
      { d: 'M440 762L628 540L728 600A250 250 0 0 1 494 762Z', fill: '#00A0BA' },
      { d: 'M304 640L432 488L664 762H304Z', fill: '#65CAA3' },
      { d: bow, stroke: white, strokeWidth: 92, strokeLinejoin: 'miter' },
    ],
  },
  ruskwell: {
    ground: ['#24F1CD', '#30D7C8'],
    shapes: [
      { d: 'M326 246h230a176 176 0 0 1 0 352H326Z', fill: white },
      { d: circle(566, 392, 56), fill: '#FF7990' },
      { d: 'M326 510c70-50 130-46 200 4s110 50 170 20c-30 40-80 64-140 64H326Z', fill: '#E7BD6D' },
      {
        d: 'M326 778V306a60 60 0 0 1 60-60H556a176 176 0 0 1 0 352H326M548 598L698 778',
        stroke: '#1F2121',
        strokeWidth: 92,
      },
    ],
  },
};
