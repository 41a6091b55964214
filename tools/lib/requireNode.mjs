// Runs before the other modules here, which an older Node.js can't even load.
import { fail } from './console.mjs';

const oldest = [20, 19, 4];
const version = process.versions.node.split('.').map(Number);
const difference = version.map((part, index) => part - oldest[index]).find((part) => part !== 0);
if (difference < 0) {
  fail(`Node.js ${process.versions.node} is too old. Install version ${oldest.join('.')} or newer and run this again.`);
}
