import type { HttpResponse } from '@/platform/http';

export const ApiProblem = {
  /** A status from 400 to 499. */
  CLIENT_ERROR: 'CLIENT_ERROR',
  /** A status from 500 to 599. */
  SERVER_ERROR: 'SERVER_ERROR',
  TIMEOUT_ERROR: 'TIMEOUT_ERROR',
  /** The host could not be found, refused or dropped the connection, or somebody else answered in its place. */
  CONNECTION_ERROR: 'CONNECTION_ERROR',
  /** The phone has no network. */
  NETWORK_ERROR: 'NETWORK_ERROR',
  /** The app itself gave the request up. */
  CANCEL_ERROR: 'CANCEL_ERROR',
  UNKNOWN_ERROR: 'UNKNOWN_ERROR',
} as const;

export type ApiProblem = (typeof ApiProblem)[keyof typeof ApiProblem];

/** What the shop says about a refusal. */
export interface ApiErrorBody {
  readonly error?: string;
  readonly code?: number;
}

type Transport = Pick<HttpResponse, 'status' | 'headers' | 'config'>;

export interface ApiSuccess<Data> extends Transport {
  readonly ok: true;
  readonly problem: null;
  readonly data: Data;
}

/** The other members are there when an answer arrived. */
export interface ApiFailure extends Partial<Transport> {
  readonly ok: false;
  readonly problem: ApiProblem;
  readonly data?: ApiErrorBody | null;
  readonly originalError: unknown;
}

/** What every shop call resolves to: HTTP failures are answers, never thrown. */
export type ApiResponse<Data = unknown> = ApiSuccess<Data> | ApiFailure;
