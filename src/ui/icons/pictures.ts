import type { Brand } from '@/common/Brand';
import { brandLogo, brandSplash } from './brandPictures';
import { flags } from './flags';
import type { IconName } from './icons';
import type { Picture } from './Picture';
import { circle, rect } from './shapes';

/** Two prints on top of each other, for a photo or project that hasn't arrived. */
function placeholder(ground: string | undefined, line: string): Picture {
  const stroke = { stroke: line, strokeWidth: 2.5 };
  return {
    width: 112,
    height: 112,
    shapes: [
      ...(ground ? [{ d: rect(-400, -400, 912, 912), fill: ground }] : []),
      { d: rect(34, 38, 44, 36, 5), ...stroke },
      { d: 'M34.5 67l12-12 9 9 8-9 14 14', ...stroke },
      { d: circle(48, 48, 3.5), ...stroke },
    ],
  };
}

export const pictures = {
  ...flags,
  background_image_placeholder: placeholder('#F0F0F0', '#C4C6C6'),
  background_image_placeholder_white: placeholder('#FFFFFF', '#DDDDDD'),
  project_thumbnail_placeholder: placeholder('#F7F7F7', '#C4C6C6'),
  icon_google: {
    width: 24,
    height: 24,
    shapes: [
      { d: 'M18.2 6.6A8 8 0 0 0 5 8.1', stroke: '#EA4335', strokeWidth: 3.6, strokeLinecap: 'butt' },
      { d: 'M5.1 7.9a8 8 0 0 0 0 8.2', stroke: '#FBBC05', strokeWidth: 3.6, strokeLinecap: 'butt' },
      { d: 'M5 15.9a8 8 0 0 0 12.3 2', stroke: '#34A853', strokeWidth: 3.6, strokeLinecap: 'butt' },
      {
        d: 'M17.2 18a8 8 0 0 0 2.8-6h-8',
        stroke: '#4285F4',
        strokeWidth: 3.6,
        strokeLinecap: 'butt',
        strokeLinejoin: 'miter',
      },
    ],
  },
  icon_drawer_logo: brandLogo,
  splash_android: brandSplash,
} satisfies Record<string, Picture | ((brand: Brand) => Picture)>;

export type PictureName = keyof typeof pictures;
/** Every drawing that ships with the app; a missing one doesn't compile. */
export type ImageName = IconName | PictureName;
