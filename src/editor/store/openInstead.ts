import { LoadingState } from '@/common/LoadingState';
import { wait } from '@/common/wait';
import type { YolEditorBridge } from '@/editor/bridge/YolEditorBridge';

const openingStates = [
  'openNewProjectLoadingState',
  'openProjectLoadingState',
  'openLocalProjectLoadingState',
  'openProjectPropositionLoadingState',
  'openAutoCreationPropositionLoadingState',
] as const;

type OpeningState = (typeof openingStates)[number];

export const isOpening = (store: Readonly<Record<OpeningState, LoadingState>>): boolean =>
  openingStates.some((state) => store[state] === LoadingState.LOADING);

/** Opens a project once the one before has made room, which its customer may refuse. */
export function* openInstead<Answer>(
  store: Record<OpeningState, LoadingState> & {
    readonly bridge: Pick<YolEditorBridge, 'clearEditorData'>;
    leaveProject(): Promise<boolean>;
  },
  state: OpeningState,
  open: () => Generator<unknown, Answer>,
): Generator<unknown, Answer | false, unknown> {
  store[state] = LoadingState.LOADING;
  if (!(yield* wait(store.leaveProject()))) {
    store[state] = LoadingState.DONE;
    return false;
  }
  // A product that could not be created was never closed, and has left its settings to the next one.
  store.bridge.clearEditorData();
  return yield* open();
}
