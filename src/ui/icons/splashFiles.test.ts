import { expect, test, vi } from 'vitest';
import { splashSvg } from '../../../tools/lib/brandSvg';
import type { Brand } from '@/common/Brand';
import { themes } from '../theme/themes';

const brands = Object.keys(themes) as Brand[];

// The page shows the file until the script has loaded, and then the drawing. `vitest -u` writes the files anew.
test.each(brands)('the splash file of %s is what the app draws', async (brand) => {
  await expect(splashSvg(brand)).toMatchFileSnapshot(`../../../public/splash/${brand}.svg`);
});

test.each(brands)("the phone's own splash of %s has the ground of the app's", async (brand) => {
  vi.stubEnv('FLAVOR', brand);
  vi.resetModules();
  const { default: createConfig } = await import('../../../app.config');
  const { plugins } = createConfig({ config: {} } as never);
  const { backgroundColor } = themes[brand].splash;
  expect(plugins).toContainEqual(['expo-splash-screen', expect.objectContaining({ backgroundColor })]);
});
