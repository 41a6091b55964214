import type { LoadingState } from '@/common/LoadingState';
import type { ApiResponse } from '@/services/api/ApiResponse';
import { runRequest } from '@/services/api/runRequest';
import type { ErrorReports } from '@/services/errorTracking/BugsnagErrorTrackingService';
import type { PickupPointJson } from './PickupPoint';

interface PointSearch {
  readonly query: string;
  /** Of this search. */
  readonly number: number;
  /** By text, the number of the newest search. */
  readonly requests: Map<string, number>;
  readonly send: () => PromiseLike<ApiResponse<readonly PickupPointJson[]>>;
  readonly setState: (state: LoadingState) => void;
  readonly errorTracking: ErrorReports;
  /** `isAnswered` is false after a failure, of which nobody knows what it would have found. */
  readonly show: (points: readonly PickupPointJson[], isAnswered: boolean) => void;
}

/** An answer changes nothing once a later search for the same text was sent. Different texts aren't ordered. */
export function* searchPoints({ query, number, requests, show, ...request }: PointSearch) {
  const isWanted = () => requests.get(query) === number;
  requests.set(query, number);
  const isFound = yield* runRequest({ ...request, isWanted, onSuccess: (points) => show(points || [], true) });
  if (!isWanted()) return;
  if (!isFound) show([], false);
  requests.delete(query);
}
