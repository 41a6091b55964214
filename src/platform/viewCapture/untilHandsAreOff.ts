let isHeld = false;

const hold = () => void (isHeld = true);
const release = () => void (isHeld = false);
for (const type of ['pointerdown', 'keydown']) window.addEventListener(type, hold, { capture: true, passive: true });
for (const type of ['pointerup', 'pointercancel', 'keyup', 'blur']) {
  window.addEventListener(type, release, { capture: true, passive: true });
}

/** In milliseconds. */
const pause = 100;
const longestWait = 5000;

/** Heavy work would make what follows a finger, or the letters that are being typed, stutter. */
export async function untilHandsAreOff(): Promise<void> {
  for (let waited = 0; isHeld && waited < longestWait; waited += pause) {
    // oxlint-disable-next-line no-await-in-loop -- waiting is all it does
    await new Promise((resolve) => setTimeout(resolve, pause));
  }
}
