import type { Picture, Shape } from './Picture';
import { rect } from './shapes';

const [width, height] = [30, 20];
/** Keeps white stripes apart from a white ground. */
const outline: Shape = { d: rect(0.25, 0.25, width - 0.5, height - 0.5), stroke: '#00000026', strokeWidth: 0.5 };
const flag = (...shapes: Shape[]): Picture => ({ width, height, shapes: [...shapes, outline] });

const rows = (...colors: string[]) =>
  colors.map((fill, row) => ({ d: rect(0, (row * height) / colors.length, width, height / colors.length), fill }));
const columns = (...colors: string[]) =>
  colors.map((fill, column) => ({ d: rect((column * width) / colors.length, 0, width / colors.length, height), fill }));

export const flags = {
  icon_region_pl: flag(...rows('#FFFFFF', '#DC143C')),
  icon_region_de: flag(...rows('#1A1A1A', '#DD0000', '#FFCE00')),
  icon_region_it: flag(...columns('#008C45', '#FFFFFF', '#CD212A')),
  icon_region_fr: flag(...columns('#002654', '#FFFFFF', '#CE1126')),
  icon_region_es: flag(
    { d: rect(0, 0, width, height), fill: '#AA151B' },
    { d: rect(0, 5, width, 10), fill: '#F1BF00' },
  ),
  icon_region_cz: flag(...rows('#FFFFFF', '#D7141A'), { d: 'M0 0l15 10L0 20Z', fill: '#11457E' }),
  icon_region_gb: flag(
    { d: rect(0, 0, width, height), fill: '#012169' },
    { d: 'M0 0l30 20M30 0L0 20', stroke: '#FFFFFF', strokeWidth: 4 },
    { d: 'M0 0l30 20M30 0L0 20', stroke: '#C8102E', strokeWidth: 1.4 },
    { d: 'M15 0v20M0 10h30', stroke: '#FFFFFF', strokeWidth: 6.6, strokeLinecap: 'butt' },
    { d: 'M15 0v20M0 10h30', stroke: '#C8102E', strokeWidth: 4, strokeLinecap: 'butt' },
  ),
} satisfies Record<string, Picture>;
