import type { Brand } from '../theme/themes';
import type { Picture } from './Picture';
import { rect } from './shapes';

const mark = (color: string): Picture => ({
  width: 83,
  height: 30,
  shapes: [{ d: rect(0, 0, 30, 30, 8), fill: color }],
});
const marks: Record<Brand, Picture> = {
  quillmere: mark('#FED900'),
  dalvenport: mark('#FC005D'),
  ruskwell: mark('#24F1CD'),
};

export const brandLogo = (brand: Brand): Picture => marks[brand];
export const brandSplash = (brand: Brand): Picture => marks[brand];
