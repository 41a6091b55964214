import { LoadingState } from '@/common/LoadingState';
import { wait } from '@/common/wait';

type OpeningState =
  | 'openNewProjectLoadingState'
  | 'openProjectLoadingState'
  | 'openLocalProjectLoadingState'
  | 'openProjectPropositionLoadingState'
  | 'openAutoCreationPropositionLoadingState';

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
