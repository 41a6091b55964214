/*
 * Sets up everything a bundle needs from a phone, starts the app in it and lets a walk operate the
 * screen. Problems from the engine, the native modules, the console and unhandled rejections run
 * together in one set, and any entry makes the check throw. The order matters: backend, engine,
 * modules and globals have to stand before the bundle runs, because its code looks for them while
 * it starts.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import { format } from 'node:util';
import { getConfig } from 'expo/config';
import { startTestBackend } from '../../backend/testBackend';
import { checkWorklets, collectWorklets } from './checkWorklets';
import { createAnswers } from './createAnswers';
import { createEngine, type Report } from './createEngine';
import { createFiles } from './createFiles';
import { createNativeModules } from './createNativeModules';
import { createPhotoLibrary } from './createPhotoLibrary';
import { createScreen } from './createScreen';
import { installExpo } from './installExpo';
import { type PhoneSystem, readBundle } from './readBundle';

type Fingers = ReturnType<typeof createScreen>['fingers'];

/** For what the last touch has set going, in milliseconds. */
const settlingTime = 300;

/**
 * Walks through the app's phone bundle, which runs with React Native's own renderer and with Expo modules that offer
 * what their native sources define. Fails on what would go wrong on a phone, also when the walk gets past it. Nothing is
 * laid out or drawn, and swipes reach nobody.
 */
export async function runOnPhone(system: PhoneSystem, walk: (fingers: Fingers) => Promise<void>): Promise<void> {
  const bundle = readBundle(process.env.PHONES_FOLDER ?? 'dist-phones', system);
  const backend = await startTestBackend();
  // Set before the app's configuration is read, so that a configuration that asks for it gets this
  // run's backend.
  process.env.BACKEND_ORIGIN = backend.origin;
  const { exp: appConfig } = getConfig('.', { isPublicConfig: true, skipSDKVersionRequirement: true });
  const files = createFiles();

  // A set, so that a problem repeated with the same text is told once.
  const problems = new Set<string>();
  const report: Report = (kind, error) => {
    problems.add(`${kind}: ${bundle.nameModules(String((error as Error | undefined)?.stack ?? error))}`);
  };
  const reportRejection = (error: unknown) => report('exception', error);
  const { global, guard, run, close } = createEngine(report);
  const load = <Module>(path: string) => global.__r(bundle.idOf(path)) as Module;
  // Worklets are checked only while nothing else is wrong. The error shows at most the first three
  // problems, in the order they came.
  const checkApp = () => {
    if (!problems.size) checkWorklets(global, load, report);
    if (problems.size) throw new Error([...problems].slice(0, 3).join('\n\n'));
  };

  const callable = new Map<string, () => { emit(event: string, ...details: unknown[]): void }>();
  // The emitter is looked up at each event, not here: the bundle registers it only once it runs.
  const emit = guard((event: string, ...details: unknown[]) =>
    callable.get('RCTDeviceEventEmitter')!().emit(event, ...details),
  );
  const library = createPhotoLibrary(system, files, report);
  const { checkProps } = installExpo({
    system,
    global,
    report,
    answers: createAnswers(global, appConfig, files, library),
    readViewConfig: (view) =>
      load<{ get(view: string): object }>(
        'node_modules/react-native/Libraries/Renderer/shims/ReactNativeViewConfigRegistry.js',
      ).get(view),
  });
  const { renderer, check, canCapture, fingers } = createScreen({
    guard,
    checkApp,
    checkProps,
    checkPicture: library.checkAddress,
  });
  const { copyPicture } = files;
  const modules = createNativeModules({ system, guard, emit, report, renderer, copyPicture, canCapture });

  // Has to come before the bundle's code, which is run further down in the same engine.
  run(collectWorklets);
  Object.assign(global, {
    // Libraries that keep their data in native memory then use their own stand-ins.
    process: { env: { JEST_WORKER_ID: '1' } },
    nativeFabricUIManager: renderer,
    nativeModuleProxy: modules,
    console: {
      ...Object.fromEntries(Object.keys(console).map((name) => [name, () => undefined])),
      // React Native shows these in a box.
      error: (...parts: unknown[]) => report('error box', format(...parts)),
    },
    // An unknown module gives null instead of an exception, so the caller can decide whether it
    // can do without.
    __turboModuleProxy: (name: string) => modules[name] ?? null,
    __nativeComponentRegistry__hasComponent: () => true,
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, create: never) => callable.set(name, create),
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
  });
  process.on('unhandledRejection', reportRejection);
  try {
    // The guard returns a wrapped function, which is called at once: bundle first, then the log
    // box is silenced, then the app starts.
    guard(() => {
      run(bundle.code, bundle.name);
      load<{ default: { ignoreAllLogs(): void } }>(
        'node_modules/react-native/Libraries/LogBox/LogBox.js',
      ).default.ignoreAllLogs();
      global.RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });
    })();
    await walk(fingers);
    // Work begun by the last step may still fail, so the final check waits for it.
    await sleep(settlingTime);
    check();
  } finally {
    // The listener belongs to the whole process and would otherwise go on collecting rejections
    // for a run that is over.
    process.off('unhandledRejection', reportRejection);
    close();
    await backend.stop();
    files.remove();
  }
}
