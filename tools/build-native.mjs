// npm run build:native: the JavaScript bundles of both phone systems, so that the phone code keeps compiling.
import { expoEnv } from './lib/build.mjs';
import { fail, step } from './lib/console.mjs';
import { run } from './lib/processes.mjs';
import { root, setUp } from './lib/setup.mjs';

await setUp();
const { code, output } = await step('Building the bundles of both phone systems', () =>
  run('npx', ['expo', 'export', '-p', 'android', '-p', 'ios', '--output-dir', 'dist-native'], {
    cwd: root,
    env: expoEnv,
  }),
);
if (code !== 0) {
  console.error(output.trim());
  fail('The phone bundles could not be built; the reason stands above.');
}
console.log('The bundles are in dist-native/.');
