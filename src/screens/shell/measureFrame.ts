import { Dimensions, type ScaledSize } from 'react-native';

type Listener = (sizes: { window: ScaledSize; screen: ScaledSize }) => void;
type Subscribe = (type: 'change', listener: Listener) => { remove(): void };
/** Browsers keep the older way to end a subscription too, and `useWindowDimensions` uses it. */
type BrowserDimensions = {
  get(name: 'window' | 'screen'): ScaledSize;
  addEventListener: Subscribe;
  removeEventListener(type: 'change', listener: Listener): void;
};

/** Makes the size of the app's frame what components take for the window's. */
export function measureFrame(): void {
  const dimensions = Dimensions as unknown as BrowserDimensions;
  const get = dimensions.get.bind(dimensions);
  const listeners = new Set<Listener>();
  let known = get('window');

  // The same object as long as nothing changes, or every component would render twice.
  const getWindow = (): ScaledSize => {
    const { clientWidth: width, clientHeight: height } = document.body;
    const { scale, fontScale } = get('window');
    if (width !== known.width || height !== known.height || scale !== known.scale) {
      known = { width, height, scale, fontScale };
    }
    return known;
  };
  dimensions.addEventListener('change', () => {
    for (const listener of listeners) listener({ window: getWindow(), screen: get('screen') });
  });

  dimensions.get = (name) => (name === 'window' ? getWindow() : get(name));
  dimensions.removeEventListener = (_type, listener) => listeners.delete(listener);
  dimensions.addEventListener = (_type, listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  };
}
