import { Dimensions, type ScaledSize } from 'react-native';

type Listener = (sizes: { window: ScaledSize; screen: ScaledSize }) => void;

/** What a browser's `Dimensions` has: `useWindowDimensions` still ends its subscription in the older way. */
interface BrowserDimensions {
  get(name: 'window' | 'screen'): ScaledSize;
  addEventListener(type: 'change', listener: Listener): { remove(): void };
  removeEventListener(type: 'change', listener: Listener): void;
}

/** Makes the size of the app's frame what components take for the window's. */
export function measureFrame(): void {
  const dimensions = Dimensions as unknown as BrowserDimensions;
  const get = dimensions.get.bind(dimensions);
  const listeners = new Set<Listener>();
  // Reading it anew at each call would make the browser lay out the page in the middle of a render.
  const measure = () => {
    const { clientWidth: width, clientHeight: height } = document.body;
    return { ...get('window'), width, height };
  };
  let frame = measure();

  dimensions.get = (name) => (name === 'window' ? frame : get(name));
  dimensions.removeEventListener = (_type, listener) => listeners.delete(listener);
  dimensions.addEventListener = (_type, listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  };

  new ResizeObserver(() => {
    const { width, height } = measure();
    if (width === frame.width && height === frame.height) return;
    frame = { ...frame, width, height };
    for (const listener of listeners) listener({ window: frame, screen: get('screen') });
  }).observe(document.body);
}
