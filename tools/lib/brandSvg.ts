// What the brands' picture files are made of: the same drawings that the app shows.
import { brandSplash } from '../../src/ui/icons/brandPictures';
import type { Shape } from '../../src/ui/icons/Picture';
import type { Brand } from '../../src/common/Brand';
import { themes } from '../../src/ui/theme/themes';

const toKebabCase = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

export const toPaths = (shapes: readonly Shape[]): string =>
  shapes
    .map((shape) => {
      const attributes = { strokeLinecap: 'round', strokeLinejoin: 'round', fill: 'none', ...shape };
      return `<path ${Object.entries(attributes)
        .map(([name, value]) => `${toKebabCase(name)}="${value}"`)
        .join(' ')}/>`;
    })
    .join('\n');

/** The splash in the middle of whatever frame it gets, never scaled, on a ground that fills the frame. */
export function splashSvg(brand: Brand): string {
  const { width, height, shapes } = brandSplash(brand);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="100%" height="100%">
<rect width="100%" height="100%" fill="${themes[brand].splash.backgroundColor}"/>
<svg x="50%" y="50%" width="1" height="1" overflow="visible">
<g transform="translate(${-width / 2} ${-height / 2})">
${toPaths(shapes)}
</g>
</svg>
</svg>
`;
}
