import { LoadingState } from '@/common/LoadingState';
import { wait } from '@/common/wait';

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
  store: Record<OpeningState, LoadingState> & { leaveProject(): Promise<boolean> },
  state: OpeningState,
  open: () => Generator<unknown, Answer>,
): Generator<unknown, Answer | false, unknown> {
  store[state] = LoadingState.LOADING;
  if (yield* wait(store.leaveProject())) return yield* open();
  store[state] = LoadingState.DONE;
  return false;
}
