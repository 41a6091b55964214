export const LoadingState = {
  /** The action runs. */
  LOADING: 'loading',
  /** Idle: never started, finished, cancelled, or failed in a way that needs no error display. */
  DONE: 'done',
  ERROR: 'error',
  /** The back end could not be reached. */
  NO_CONNECTION: 'noConnection',
} as const;

export type LoadingState = (typeof LoadingState)[keyof typeof LoadingState];

const { LOADING, DONE, ERROR, NO_CONNECTION } = LoadingState;

/** Combines the states of several actions: no connection, then error, then loading, then done. */
export const LoadingStateUtil = {
  isError: (state: LoadingState): boolean => state === ERROR || state === NO_CONNECTION,

  getCombinedErrorState(states: readonly LoadingState[]): LoadingState {
    if (states.includes(NO_CONNECTION)) return NO_CONNECTION;
    return states.includes(ERROR) ? ERROR : DONE;
  },

  getCombinedLoadingState: (states: readonly LoadingState[]): LoadingState =>
    states.includes(LOADING) ? LOADING : DONE,

  getCombinedState(states: readonly LoadingState[]): LoadingState {
    const errorState = LoadingStateUtil.getCombinedErrorState(states);
    return errorState === DONE ? LoadingStateUtil.getCombinedLoadingState(states) : errorState;
  },
};
