import { setTimeout as sleep } from 'node:timers/promises';
import type { Fiber } from './installExpo';

export const size = { width: 390, height: 844 };
export const insets = { top: 50, bottom: 30, left: 0, right: 0 };

/** In milliseconds: what slides in takes no touch at first. */
const glance = 450;
const patience = 30_000;

type Props = Readonly<Record<string, unknown>>;

/** A native view. */
interface Node {
  readonly tag: number;
  readonly view: string;
  readonly props: Props;
  readonly children: Node[];
  /** By which the app knows it. */
  readonly fiber: Fiber;
}

const isHidden = ({ view, props }: Node) =>
  props.display === 'none' ||
  props.activityState === 0 ||
  (view === 'RCTModalHostView' && props.visible === false) ||
  (view === 'RNSScreenStackHeaderConfig' && props.hidden === true);

const isHeader = ({ view }: Node) => view === 'RNSScreenStackHeaderConfig';
function visibleChildren({ view, children }: Node): Node[] {
  // Of screens that lie over each other only the last can be touched.
  if (view === 'RNSScreenStack') return children.slice(-1);
  // A button is meant before a header with the same words.
  return view === 'RNSScreen' ? children.toSorted((a, b) => Number(isHeader(b)) - Number(isHeader(a))) : children;
}
const visible = (nodes: Node[]): Node[] =>
  nodes.flatMap((node) => (isHidden(node) ? [] : [node, ...visible(visibleChildren(node))]));

const allOf = (nodes: Node[]): Node[] => nodes.flatMap((node) => [node, ...allOf(node.children)]);

const isText = ({ view }: Node) => view === 'RCTText';
const textOf = ({ view, props, children }: Node): string =>
  view === 'RCTRawText' ? (props.text as string) : children.map(textOf).join('');

/** Nothing is laid out: each view has the size of its style, else the screen's, and lies at the screen's corner. */
const frameOf = ({ props }: Node) => ({
  x: 0,
  y: 0,
  width: typeof props.width === 'number' ? props.width : size.width,
  height: typeof props.height === 'number' ? props.height : size.height,
});

const withoutNulls = (props: Props): Props =>
  Object.fromEntries(Object.entries(props).filter(([, value]) => value !== null));
const clone = (node: Node, props: Props | null, children: readonly Node[]): Node => ({
  ...node,
  props: withoutNulls({ ...node.props, ...props }),
  children: [...children],
});
function measure(node: Node, answer: (...frame: number[]) => void) {
  const { x, y, width, height } = frameOf(node);
  answer(x, y, width, height, x, y);
}
const ignore = () => undefined;

interface ScreenOptions {
  readonly guard: <Args extends unknown[]>(callback: (...args: Args) => unknown) => (...args: Args) => void;
  /** Throws when something has gone wrong in the app. */
  readonly checkApp: () => void;
  readonly checkProps: (view: string, fiber: Fiber) => void;
  /** For the address of what React Native's own image view shows. */
  readonly checkPicture: (uri: string) => void;
}

interface ViewState {
  readonly hasAppeared?: true;
  readonly isClosed?: boolean;
  readonly width?: number;
  readonly height?: number;
  /** Of a stack. */
  readonly screens?: number;
}

/** What the phone shows, the tree of native views that React Native's renderer makes, and the fingers on it. */
export function createScreen({ guard, checkApp, checkProps, checkPicture }: ScreenOptions) {
  let shown: Node[] = [];
  let dispatch: (fiber: Fiber, event: string, payload: object) => void;
  /** By the views' tags: what lasts while their nodes are replaced. */
  const states = new Map<number, ViewState>();
  const send = guard((node: Node, event: string, payload?: object) =>
    dispatch(node.fiber, event, { target: node.tag, ...payload }),
  );

  /** What some native views tell by themselves once they are there. */
  function tellAppearance(node: Node, parent?: Node) {
    const { view, props } = node;
    if (/^RNS(Modal)?Screen$/.test(view)) {
      send(node, 'topWillAppear');
      send(node, 'topAppear');
      send(node, 'topTransitionProgress', { progress: 1, closing: 0, goingForward: 1 });
      if (parent) send(parent, 'topFinishTransitioning');
    }
    if (view === 'RNCSafeAreaProvider') send(node, 'topInsetsChange', { insets, frame: { x: 0, y: 0, ...size } });
    if (view.includes('Image') && Array.isArray(props.source)) {
      if (view === 'RCTImageView') checkPicture(String(props.source[0]?.uri));
      send(node, 'topLoad', { source: { ...props.source[0], ...size } });
      send(node, 'topDisplay');
    }
  }

  function update(node: Node, parent?: Node) {
    const state = states.get(node.tag)!;
    const { width, height } = frameOf(node);
    const isClosed = node.props.visible === false;
    if (!state.hasAppeared) setTimeout(() => tellAppearance(node, parent), 10);
    if (node.view === 'RCTModalHostView' && isClosed && !state.isClosed) setTimeout(() => send(node, 'topDismiss'), 10);
    const screens = node.view === 'RNSScreenStack' ? node.children.length : 0;
    if (state.screens && screens < state.screens) setTimeout(() => send(node, 'topFinishTransitioning'), 10);
    if (node.props.onLayout && (state.width !== width || state.height !== height)) {
      setTimeout(() => send(node, 'topLayout', { layout: frameOf(node) }), 0);
    }
    Object.assign(state, { hasAppeared: true, isClosed, width, height, screens });
    for (const child of node.children) update(child, node);
  }

  /** Named and called as React Native's renderer does it. */
  const renderer = {
    createNode(tag: number, view: string, _root: number, props: Props | null, fiber: Fiber): Node {
      states.set(tag, {});
      checkProps(view, fiber);
      return { tag, view, props: withoutNulls(props ?? {}), fiber, children: [] };
    },
    cloneNodeWithNewProps: (node: Node, props: Props) => clone(node, props, node.children),
    cloneNodeWithNewChildren: (node: Node) => clone(node, null, []),
    cloneNodeWithNewChildrenAndProps: (node: Node, props: Props) => clone(node, props, []),
    createChildSet: () => [],
    appendChild(node: Node, child: Node) {
      node.children.push(child);
      return node;
    },
    appendChildToSet: (set: Node[], child: Node) => void set.push(child),
    completeRoot(_root: number, set: Node[]) {
      shown = set;
      for (const node of shown) update(node);
    },
    registerEventHandler: (handler: typeof dispatch) => (dispatch = handler),
    measure,
    measureInWindow: measure,
    getBoundingClientRect: (node: Node) => Object.values(frameOf(node)),
    setNativeProps: ignore,
    dispatchCommand: ignore,
    sendAccessibilityEvent: ignore,
    setIsJSResponder: ignore,
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => 32,
  };

  /** The one in front, if there are several. */
  function find(wanted: string, kind: RegExp) {
    const all = visible(shown);
    const dialog = all.findLast(({ view }) => view === 'RCTModalHostView');
    const isWanted = (node: Node) =>
      (isText(node) && textOf(node) === wanted) || [node.props.accessibilityLabel, node.props.testID].includes(wanted);
    return (dialog ? visible([dialog]) : all).findLast((node) => kind.test(node.view) && isWanted(node));
  }

  function check() {
    checkApp();
    const alert = visible(shown).find(({ props }) => props.role === 'alert');
    if (alert) throw new Error(`error box: ${textOf(alert)}`);
  }

  /** Waits for a view with this text, label or test id. */
  async function see(wanted: string, kind = /./): Promise<Node> {
    const end = Date.now() + patience;
    // The app runs in this very process: when it has worked until the end, one look is due all the same.
    for (let isLate = false; !isLate; await sleep(20)) {
      isLate = Date.now() > end;
      check();
      const node = find(wanted, kind);
      if (node) return node;
    }
    const texts = visible(shown).filter(isText).map(textOf);
    throw new Error(`There is no "${wanted}" on the screen. Its texts: ${texts.join(' | ')}`);
  }

  /** Without a pause before, for things that have been there for a while. */
  async function touch(wanted: string) {
    const node = await see(wanted);
    const finger = () => ({ identifier: 0, target: node.tag, pageX: 5, pageY: 5, timestamp: performance.now() });
    const start = finger();
    send(node, 'topTouchStart', { ...start, touches: [start], changedTouches: [start], targetTouches: [start] });
    await sleep(30);
    const end = finger();
    send(node, 'topTouchEnd', { ...end, touches: [], changedTouches: [end], targetTouches: [] });
  }

  const fingers = {
    see,
    touch,
    press: async (wanted: string) => {
      await see(wanted);
      await sleep(glance);
      await touch(wanted);
    },
    type: async (field: string, text: string) => {
      const node = await see(field, /TextInput/);
      send(node, 'topFocus');
      send(node, 'topChange', { text, eventCount: 1 });
      send(node, 'topEndEditing', { text });
      send(node, 'topBlur');
    },
    scroll: async (wanted: string, y: number) => {
      send(await see(wanted), 'topScroll', { contentOffset: { x: 0, y }, contentSize: size, layoutMeasurement: size });
    },
    /** With the button in the phone's own header. */
    goBack: async () => {
      await sleep(glance);
      const inFront = visible(shown).findLast(({ view }) => view === 'RNSScreen');
      send(inFront!, 'topHeaderBackButtonClicked');
    },
  };
  /** On Android one bitmap of Expo's image view is enough to fail a capture. */
  const canCapture = (tag: number) => {
    const view = allOf(shown).find((node) => node.tag === tag);
    return view !== undefined && !allOf([view]).some((node) => node.view.includes('ExpoImage'));
  };
  return { renderer, check, canCapture, fingers };
}
