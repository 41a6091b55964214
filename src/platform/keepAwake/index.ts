import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { AppState } from 'react-native';

let tags = 0;

/** Keeps the screen on until the answer is called. */
export function keepAwake(): () => void {
  const tag = `screen-${(tags += 1)}`;
  // A hidden page is refused, and loses what it had: ask again when it is seen.
  const ask = () => void activateKeepAwakeAsync(tag).catch(() => undefined);
  ask();
  const listener = AppState.addEventListener('change', (state) => {
    if (state === 'active') ask();
  });
  return () => {
    listener.remove();
    void deactivateKeepAwake(tag).catch(() => undefined);
  };
}
