export type ReportSeverity = 'error' | 'warning' | 'info';
export type BreadcrumbType = 'manual' | 'navigation';

export interface Report {
  readonly error: Error;
  readonly severity: ReportSeverity;
  addMetadata(section: string, values: unknown): void;
}

export interface CrashReporter {
  readonly isStarted: boolean;
  /** "debug" while developing. */
  readonly releaseStage: string;
  /** `onReport` sees every report before it goes out, also of errors nobody caught; false keeps it back. */
  start(onReport: (report: Report) => boolean): void;
  /** Goes on with the session that another part of this process started. */
  resume(): void;
  /** `prepare` completes the report before `onReport` of `start` sees it. */
  notify(error: Error, severity: ReportSeverity, prepare?: (report: Report) => void): void;
  leaveBreadcrumb(message: string, metadata?: unknown, type?: BreadcrumbType): void;
  setUser(id?: string, email?: string, name?: string): void;
}
