import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Box } from '../designs/components';
import type { Size } from '../designs/pages/Sheet';
import type { Tagged } from '../designs/tagged';
import { clipartFile } from '../designs/assets';
import { photo } from './photoFrames';
import type { PhotoName } from './photos';

/** The faces that the sample designs use. */
const fonts: [family: string, file: string, style?: 'italic'][] = [
  ['Crimson Text', 'CrimsonText-Regular'],
  ['Crimson Text', 'CrimsonText-Italic', 'italic'],
  ['Lora', 'Lora-Regular'],
  ['Montserrat', 'Montserrat-Regular'],
];
const folder = join(__dirname, '..', '..', 'assets', 'fonts');
export const designFonts = fonts
  .map(
    ([family, file, style = 'normal']) =>
      `@font-face { font-family: "${family}"; font-style: ${style}; src: url("${pathToFileURL(join(folder, `${file}.ttf`)).href}") }`,
  )
  .join('\n');

const pictures = pathToFileURL(join(__dirname, '..', 'pictures')).href;
const color = (value: unknown) => `#${Number(value).toString(16).padStart(6, '0')}`;
/** The part of the night that themes bring as a photo of their own. */
export const skyView = '150 0 250 167';
const millimetresPerPoint = 0.35278;

export interface SlideContent {
  /** Of the whole slide, in millimetres. */
  size: Size;
  /** Pixels. */
  width: number;
  photos: PhotoName[];
  /** For the labels, in their order. */
  texts?: string[];
  /** For calendars; the month as two digits, which every language reads. */
  month?: { name: string; year: string; weekDays: string[]; first: number; days: number };
}

/** A slide of a sample design as HTML, with photos in its slots; it fills its parent. */
export function designSlide(slide: Tagged, content: SlideContent, globals: Tagged[] = []): string {
  const { size, width, texts = [] } = content;
  const scale = width / size[0];
  const photos = content.photos.values();
  const words = texts.values();
  const frame = (part: Tagged, style = '') => {
    const [x, y, w, h] = [part.x, part.y, part.width, part.height] as Box;
    return `position:absolute;left:${x * 100}%;top:${y * 100}%;width:${w * 100}%;height:${h * 100}%;transform-origin:0 0;transform:rotate(${Number(part.rotation ?? 0)}deg);${style}`;
  };
  const font = (part: Tagged) =>
    `font:${part.italic ? 'italic ' : ''}${Number(part.fontSize) * millimetresPerPoint * scale}px/1.2 '${part.font as string}';color:${color(part.color)};text-align:${part.textAlign as string};white-space:nowrap;`;
  const draw = (part: Tagged): string => {
    switch (part.type) {
      case 'contentImage':
        // Of the sample photos only this one is also a theme's own.
        return `<div style="${frame(part)}">${part.fileData ? photo('stars', skyView) : photo(photos.next().value ?? 'lake')}</div>`;
      case 'varnelLabel':
        return `<div style="${frame(part, font(part))}">${words.next().value ?? ''}</div>`;
      case 'calendarMonthLabel':
        return `<div style="${frame(part, font(part))}">${monthNumber(Number(content.month?.name), Number(part.offset))}</div>`;
      case 'calendarYearLabelData':
        return `<div style="${frame(part, font(part))}">${content.month?.year ?? ''}</div>`;
      case 'CalendarCompData':
        return `<div style="${frame(part)}">${monthDays(part, scale, content.month)}</div>`;
      case 'roundedRectangle':
        return `<div style="${frame(part, `background:${color(part.fillColor)}`)}"></div>`;
      case 'ellipse':
        return `<div style="${frame(part, `background:${color(part.fillColor)};border-radius:50%`)}"></div>`;
      case 'clipart':
        return `<div style="${frame(part)}">${(clipartFile(part.assetId as string) ?? '').replace('<svg ', '<svg style="width:100%;height:100%" ')}</div>`;
      default:
        return '';
    }
  };
  const { primary } = slide.background as { primary: Tagged };
  const ground = primary.fileData
    ? `url('${pictures}/${(primary.fileData as Tagged).id as string}.webp') center/cover`
    : color(primary.backgroundColor);
  const parts = [...(slide.components as Tagged[]), ...globals].map(draw).join('');
  return `<div class="fill" style="overflow:hidden;background:${ground}">${parts}</div>`;
}

const monthNumber = (month: number, offset: number) => String(((month + offset - 1) % 12) + 1).padStart(2, '0');

function monthDays(part: Tagged, scale: number, start?: SlideContent['month']): string {
  if (!start) return '';
  const month = { ...start, first: (start.first + 3 * Number(part.monthOffset)) % 7 };
  const [numbers, weekDays] = [part.daysNumbersFormat, part.namesOfDaysFormat] as Tagged[];
  const text = (format: Tagged) =>
    `font:${Number(format.size) * millimetresPerPoint * scale}px/1 '${format.fontFace as string}'`;
  const layout = part.layout as Tagged;
  if (layout.type === 'verticalLine') {
    const line = `border-top:${Math.max(0.5, 0.2 * scale)}px solid ${color(layout.gridLineColor)}`;
    const rows = Array.from(
      { length: month.days },
      (_, index) =>
        `<div style="flex:1;display:flex;align-items:center;${line}"><span style="width:10%;${text(numbers!)}">${index + 1}</span><span style="opacity:.7;${text(weekDays!)}">${month.weekDays[(index + month.first) % 7]!.slice(0, 3)}</span></div>`,
    );
    return `<div class="fill" style="display:flex;flex-direction:column;color:${color(numbers!.color)}">${rows.join('')}</div>`;
  }
  const rule = layout.showGridLine ? `box-shadow:0 0 0 ${0.1 * scale}px ${color(layout.gridLineColor)};` : '';
  const top = layout.showGridLine ? 'align-items:flex-start;padding-top:6%' : 'align-items:center';
  const weeks = Math.ceil((month.first + month.days) / 7);
  const cells = Array.from({ length: weeks * 7 }, (_, index) => {
    const day = index - month.first + 1;
    const red = index % 7 === 6 ? `color:${color(part.holidayColor)};` : '';
    return `<span style="display:flex;justify-content:center;${top};${red}${rule}">${day > 0 && day <= month.days ? day : ''}</span>`;
  });
  const names = month.weekDays.map(
    (name) => `<span style="text-align:center;opacity:.7;${text(weekDays!)}">${name.slice(0, 2)}</span>`,
  );
  return `<div class="fill" style="color:${color(numbers!.color)};display:grid;grid-template:${Number(layout.daysNamesHeight) * 100}% repeat(${weeks},1fr)/repeat(7,1fr);${text(numbers!)}">${names.join('')}${cells.join('')}</div>`;
}
