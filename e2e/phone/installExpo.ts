import type { PhoneGlobal, Report } from './createEngine';
import type { PhoneSystem } from './readBundle';
import { type NativeDefinition, readNativeDefinitions } from './readNativeDefinitions';

/** The phone has no news for the app, so nobody has to be remembered. */
class EventEmitter {
  addListener() {
    return { remove() {} };
  }
  removeListener() {}
  removeAllListeners() {}
  emit() {}
  listenerCount() {
    return 0;
  }
}
class NativeModule extends EventEmitter {}
export class SharedObject extends EventEmitter {
  release() {}
}
class SharedRef extends SharedObject {}

/** As far as React's renderer tells where a native view comes from. */
export interface Fiber {
  readonly pendingProps: object;
  readonly type?: { readonly displayName?: string; readonly name?: string };
  readonly _debugOwner?: Fiber;
}

/** What the packages' own scripts look for, and do without. */
const optionalMembers =
  /^(\$\$typeof|__\w+|then|toJSON|name|appOwnership|removeListeners|startObserving|addListenerForTag)$/;
/** What they hand on to the views although only browsers know it. */
const browserProps = /^(children|ref|nativeViewRef|containerViewRef|draggable)$/;

const granted = { status: 'granted', granted: true, canAskAgain: true, expires: 'never' };

/** The components around a native view, the nearest first. */
function nameOwners(fiber: Fiber): string {
  const names: string[] = [];
  for (let owner = fiber._debugOwner; owner && names.length < 5; owner = owner._debugOwner) {
    names.push(owner.type?.displayName ?? owner.type?.name ?? '…');
  }
  return names.join(' in ');
}

type Members = Record<string, unknown>;

/** Offers the functions that the sources define: with this phone's answer, else with silence. */
function offer(
  target: Members,
  { functions, asyncFunctions }: Pick<NativeDefinition, 'functions' | 'asyncFunctions'>,
  answers: Members,
): void {
  for (const name of functions) target[name] = answers[name] ?? (() => undefined);
  for (const name of asyncFunctions) {
    target[name] = answers[name] ?? (async () => (name.endsWith('PermissionsAsync') ? granted : undefined));
  }
}

function createModule({ classes, values, ...functions }: NativeDefinition, answers: Members = {}): Members {
  const constants = Object.entries(answers).filter(([, value]) => typeof value !== 'function');
  const module: Members = Object.assign(new NativeModule(), {
    ...Object.fromEntries(values.map((name) => [name, undefined])),
    ...Object.fromEntries(constants),
    ViewPrototypes: {},
  } as Members);
  offer(module, functions, answers);
  for (const [name, members] of Object.entries(classes)) {
    const OwnClass = (answers[name] ?? class extends SharedObject {}) as { prototype: Members };
    offer(OwnClass.prototype, members, OwnClass.prototype);
    module[name] = OwnClass;
  }
  return module;
}

interface ExpoOptions {
  readonly system: PhoneSystem;
  readonly global: PhoneGlobal;
  readonly report: Report;
  /** By the modules' names. */
  readonly answers: Record<string, Members>;
  /** What React Native itself knows of a view. */
  readonly readViewConfig: (view: string) => object;
}

/** Expo's native modules, with just the functions that their Swift or Kotlin sources define. */
export function installExpo({ system, global, report, answers, readViewConfig }: ExpoOptions) {
  const definitions = readNativeDefinitions(system);
  const others = readNativeDefinitions(system === 'ios' ? 'android' : 'ios');

  /** Also tells of what is missing when the app catches the error, or looks before it calls. */
  const makeStrict = (module: Members, moduleName: string) =>
    new Proxy(module, {
      get(target, name) {
        if (typeof name === 'symbol' || name in target || optionalMembers.test(name)) return Reflect.get(target, name);
        if (!others.get(moduleName)?.values.includes(name)) {
          report('native function', `${moduleName} has no "${name}" on ${system}.`);
        }
        return undefined;
      },
    });

  const modules = Array.from(definitions, ([name, definition]) => [
    name,
    makeStrict(createModule(definition, answers[name]), name),
  ]);
  global.expo = {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    modules: Object.fromEntries(modules),
    getViewConfig(name: string) {
      const { viewProps, events } = definitions.get(name)!;
      const viewEvents = events.filter((event) => event.startsWith('on'));
      return {
        validAttributes: Object.fromEntries(viewProps.map((prop) => [prop, true])),
        directEventTypes: Object.fromEntries(
          viewEvents.map((registrationName) => [`top${registrationName.slice(2)}`, { registrationName }]),
        ),
      };
    },
  };

  return {
    /** React Native drops without a word what a view doesn't know. */
    checkProps: (view: string, fiber: Fiber) => {
      const [, moduleName] = /^ViewManagerAdapter_([^_]+)/.exec(view) ?? [];
      if (!moduleName) return;
      const known = JSON.stringify([readViewConfig(view), others.get(moduleName)]);
      for (const name of Object.keys(fiber.pendingProps)) {
        if (browserProps.test(name) || known.includes(`"${name}"`)) continue;
        report('view property', `${moduleName} has no "${name}". It comes from ${nameOwners(fiber)}.`);
      }
    },
  };
}
