// npm run build:native: the JavaScript bundles of both phone systems, so that the phone code keeps compiling.
import { expoEnv } from './lib/build.mjs';
import { fail } from './lib/console.mjs';
import { runStep } from './lib/processes.mjs';
import { setUp } from './lib/setup.mjs';

await setUp();
const args = ['expo', 'export', '-p', 'android', '-p', 'ios', '--output-dir', 'dist-native'];
const isDone = await runStep('Building the bundles of both phone systems', 'npx', args, { env: expoEnv });
if (!isDone) fail('The phone bundles could not be built.');
console.log('The bundles are in dist-native/.');
