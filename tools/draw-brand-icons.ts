// npx tsx tools/draw-brand-icons.ts: draws assets/brands/<brand>/icon.png from the marks that the app draws too.
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { brandMarks, type BrandMark } from '../src/ui/icons/brandMarks';
import { findChromium } from './lib/chromium.mjs';

/** The size that the stores ask for, in pixels. */
const size = 1024;

function svg({ ground: [top, bottom], shapes }: BrandMark): string {
  const paths = shapes.map(
    ({ d, fill = 'none', stroke = 'none', strokeWidth = 0, strokeLinejoin = 'round' }) =>
      `<path d="${d}" fill="${fill}" stroke="${stroke}" stroke-width="${strokeWidth}" stroke-linejoin="${strokeLinejoin}" stroke-linecap="round"/>`,
  );
  return `
    <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1024 1024" style="display: block">
      <linearGradient id="ground" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>
      <rect width="1024" height="1024" fill="url(#ground)"/>
      ${paths.join('')}
    </svg>`;
}

async function drawIcons() {
  const browser = await chromium.launch({ executablePath: (await findChromium()) as string, args: ['--no-sandbox'] });
  const page = await browser.newPage({ viewport: { width: size, height: size } });
  for (const [brand, mark] of Object.entries(brandMarks)) {
    await page.setContent(`<body style="margin: 0">${svg(mark)}</body>`);
    await page.screenshot({ path: join(import.meta.dirname, '..', 'assets', 'brands', brand, 'icon.png') });
  }
  await browser.close();
}

void drawIcons();
