import { expect, test } from 'vitest';
import { type Brand, themes } from '../theme/themes';
import { brandSplash } from './brandPictures';

const toKebabCase = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

/** Fills whatever frame it gets: the ground reaches far beyond the picture. */
function drawSplash(brand: Brand): string {
  const { width, height, shapes } = brandSplash(brand);
  const paths = shapes.map((shape) => {
    const attributes = { strokeLinecap: 'round', strokeLinejoin: 'round', fill: 'none', ...shape };
    return `  <path ${Object.entries(attributes)
      .map(([name, value]) => `${toKebabCase(name)}="${value}"`)
      .join(' ')}/>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">
  <rect x="-4000" y="-4000" width="9000" height="9000" fill="${themes[brand].splash.backgroundColor}"/>
${paths.join('\n')}
</svg>
`;
}

// The page shows the file until the script has loaded, and then the drawing. `vitest -u` writes the files anew.
test.each(Object.keys(themes) as Brand[])('the splash file of %s is what the app draws', async (brand) => {
  await expect(drawSplash(brand)).toMatchFileSnapshot(`../../../public/splash/${brand}.svg`);
});
