/*
 * Builds the table of native modules that React Native and other libraries look up by name. Most
 * are quiet proxies that answer any call with nothing, and a few have real members: network
 * requests go out through Node.js's fetch, and error boxes and alerts end in `report`. The
 * platform decides the shape of some answers, such as screen sizes and the arguments of a request.
 * Results of requests come back to the app as events through `emit`, not as return values.
 */
import { version } from 'react-native/package.json';
import { type createEngine, type Report } from './createEngine';
import { insets, size } from './createScreen';
import type { PhoneSystem } from './readBundle';

type Members = Record<string, unknown>;

/** Takes every call; what is not in `own` answers nothing. */
const quiet = (own: Members = {}) =>
  new Proxy(own, { get: (_, name) => own[String(name)] ?? (() => (name === 'getConstants' ? {} : undefined)) });

/** The app only tells them something. */
const listeners = [
  'Appearance',
  'BlobModule',
  'DevSettings',
  'DeviceEventManager',
  'FileReaderModule',
  'I18nManager',
  'IntentAndroid',
  'KeyboardController',
  'KeyboardObserver',
  'LinkingManager',
  'RNCWebViewModule',
  'RNGestureHandlerModule',
  'RNSModule',
  'SoundManager',
  'StatusBarManager',
  'WebSocketModule',
];

interface Request {
  readonly method: string;
  readonly url: string;
  readonly headers: HeadersInit;
  readonly data?: { readonly base64?: string; readonly string?: string };
  readonly responseType: string;
  readonly incrementalUpdates: boolean;
}

/**
 * `guard` has to come from the engine that runs the app: it wraps callbacks started by timers and
 * microtasks, so that what they throw is reported and nothing runs once that engine is closed.
 */
interface ModuleOptions extends Pick<ReturnType<typeof createEngine>, 'guard'> {
  readonly system: PhoneSystem;
  readonly report: Report;
  readonly renderer: Members;
  readonly copyPicture: () => string;
  readonly canCapture: (tag: number) => boolean;
  /** Tells the app of an event. */
  readonly emit: (event: string, ...details: unknown[]) => void;
}

/** The native modules of React Native and of other libraries, as far as the app needs an answer. */
export function createNativeModules({
  system,
  guard,
  emit,
  report,
  renderer,
  copyPicture,
  canCapture,
}: ModuleOptions): Members {
  const isIos = system === 'ios';
  const screen = { ...size, scale: 3, fontScale: 1 };
  // Android is told physical pixels, iOS points. With a scale of 3, 390 by 844 points become 1170
  // by 2532 pixels; the spread comes first so that these replace the sizes in points.
  const pixels = { ...screen, width: size.width * 3, height: size.height * 3, densityDpi: 480 };
  const showAlert = ({ title, message }: { title?: string; message?: string }) =>
    report('error box', [title, message].filter(Boolean).join(': '));

  /** Whoever watches the progress of a text gets it piece by piece. */
  function giveInPieces(id: number, content: Buffer) {
    // One decoder serves all pieces, because a cut after 8192 bytes can fall inside a character.
    // If the three bytes of "€" start at byte 8190, the first piece leaves the sign out and the
    // second begins with it whole. Position and total are told in bytes, not characters, and empty
    // content gives no piece at all.
    const decoder = new TextDecoder();
    for (let start = 0; start < content.length; start += 8192) {
      const piece = decoder.decode(content.subarray(start, start + 8192), { stream: true });
      emit('didReceiveNetworkIncrementalData', [id, piece, start, content.length]);
    }
  }

  // The events keep an order: the response first, then the data, then the completion that ends the
  // request. Callers don't wait for the promise, so whatever is thrown on the way is told as a
  // completion with the error's text in place of null. An HTTP status such as 404 is no such
  // failure: it arrives as an ordinary response.
  async function sendRequest(id: number, { method, url, headers, data, responseType, incrementalUpdates }: Request) {
    try {
      // Binary data comes as base64 and has to be decoded before sending; without it the string is
      // the body, and with neither there is none.
      const body = data?.base64 ? Buffer.from(data.base64, 'base64') : data?.string;
      const response = await fetch(url, { method, headers, body });
      const content = Buffer.from(await response.arrayBuffer());
      emit('didReceiveNetworkResponse', [id, response.status, Object.fromEntries(response.headers), response.url]);
      // Text goes either in pieces or whole, never both, or the app would get it twice. Content
      // asked for as base64 is encoded so, since an event carries it as a string.
      if (incrementalUpdates && responseType === 'text') giveInPieces(id, content);
      else emit('didReceiveNetworkData', [id, content.toString(responseType === 'base64' ? 'base64' : 'utf8')]);
      emit('didCompleteNetworkResponse', [id, null, false]);
    } catch (error) {
      emit('didCompleteNetworkResponse', [id, String(error), false]);
    }
  }
  let lastRequest = 0;
  // Here the phone numbers the requests, from 1 upwards. The app has to learn the number before
  // the request starts, as it knows the events by it.
  const sendOnIos = (request: Request, tellId: (id: number) => void) => {
    lastRequest += 1;
    tellId(lastRequest);
    void sendRequest(lastRequest, request);
  };
  // Here the app brings the number itself, and the arguments come one by one; they are gathered so
  // that both platforms share sendRequest.
  const sendOnAndroid = (
    method: string,
    url: string,
    id: number,
    headers: [string, string][],
    data: Request['data'],
    responseType: string,
    incrementalUpdates: boolean,
  ) => void sendRequest(id, { method, url, headers, data, responseType, incrementalUpdates });

  const [major, minor, patch] = version.split('.').map(Number);
  return {
    ...Object.fromEntries(listeners.map((name) => [name, quiet()])),
    PlatformConstants: {
      getConstants: () => ({
        reactNativeVersion: { major, minor, patch },
        ...(isIos ? { osVersion: '18.1', interfaceIdiom: 'phone' } : { Version: 34, Release: '14' }),
      }),
    },
    DeviceInfo: {
      getConstants: () => ({
        Dimensions: isIos ? { window: screen, screen } : { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
      }),
    },
    SourceCode: { getConstants: () => ({ scriptURL: 'http://localhost/index.bundle' }) },
    SettingsManager: quiet({ getConstants: () => ({ settings: {} }) }),
    NativeReactNativeFeatureFlagsCxx: new Proxy({}, { get: () => () => false }),
    NativeIdleCallbacksCxx: { requestIdleCallback: (callback: () => void) => setTimeout(guard(callback)) },
    NativeMicrotasksCxx: { queueMicrotask: (callback: () => void) => queueMicrotask(guard(callback)) },
    NativeDOMCxx: quiet(renderer),
    Networking: quiet({ sendRequest: isIos ? sendOnIos : sendOnAndroid }),
    ExceptionsManager: quiet({ reportException: ({ message }: Error) => report('error box', message) }),
    AlertManager: quiet({ alertWithArgs: showAlert }),
    DialogManagerAndroid: quiet({ showAlert }),
    AppState: quiet({ getConstants: () => ({ initialAppState: 'active' }) }),
    [isIos ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: quiet({
      // Skips the motion: after 10 ms the animation counts as finished at its end value, so an
      // animation to 1 answers with 1. Answering later rather than at once lets the call return
      // before the app's callback runs.
      startAnimatingNode: (
        _id: number,
        _node: number,
        { toValue }: { toValue: number },
        onEnd: (end: object) => void,
      ) => void setTimeout(() => guard(onEnd)({ finished: true, value: toValue }), 10),
    }),
    ImageLoader: quiet({ getSize: async () => (isIos ? [size.width, size.height] : size) }),
    RNCSafeAreaContext: {
      getConstants: () => ({ initialWindowMetrics: { insets, frame: { x: 0, y: 0, ...size } } }),
    },
    RNViewShot: quiet({
      // A view that can't be captured is reported, yet the call still resolves with a picture, so
      // the fault shows up through `report` and not as a rejection in the app.
      captureRef: async (tag: number) => {
        if (!canCapture(tag)) report('exception', 'The view cannot be captured.');
        return copyPicture();
      },
    }),
  };
}
