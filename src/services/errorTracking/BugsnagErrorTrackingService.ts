import { ErrorSeverity } from '@/common/ErrorSeverity';
import { redactPrivateData } from '@/common/redactPrivateData';
import { toError } from '@/common/toError';
import { crashReporter, type Report, type ReportSeverity } from '@/platform/crashReporter';
import { RegionConfig } from '@/services/config/RegionConfig';

type ErrorListener = (severity: ErrorSeverity, error: Error, extra?: unknown) => void;

/** A slow or lost connection is no fault of the app. */
const timeOut = /[Rr]equest [Tt]imeout|ECONNABORTED|ETIMEDOUT/;

const consoleMethods = { error: 'error', warning: 'warn', info: 'info' } as const satisfies Record<
  ReportSeverity,
  keyof Console
>;

/** What most of the app needs of it. */
export type ErrorReports = Pick<BugsnagErrorTrackingService, 'logError' | 'logWarning'>;

/** Reports errors with their circumstances, and tells listeners of every error and warning. */
export class BugsnagErrorTrackingService {
  private readonly additionalErrorListeners: ErrorListener[] = [];
  private previousBreadcrumbPathname: string | undefined;

  constructor() {
    if (crashReporter.isStarted) crashReporter.resume();
    else crashReporter.start(onReport);
  }

  addErrorListener(listener: ErrorListener): void {
    this.additionalErrorListeners.push(listener);
  }

  logError(error: unknown, extra?: unknown): void {
    const reported = toError(error);
    if (timeOut.test(reported.message)) this.logWarning(reported, extra);
    else this.log('error', ErrorSeverity.ERROR, reported, extra);
  }

  logWarning(error: unknown, extra?: unknown): void {
    this.log('warning', ErrorSeverity.WARNING, toError(error), extra);
  }

  logInfo(error: unknown, extra?: unknown): void {
    report('info', toError(error), extra);
  }

  addBreadCrumb(message: string, metadata?: unknown): void {
    crashReporter.leaveBreadcrumb(message, redactPrivateData(metadata));
  }

  /** Removes `screen` and `params` from the record: hand over a copy. */
  addNavigationBreadCrumb(pathname: string, params: Record<string, unknown>): void {
    const from = this.previousBreadcrumbPathname;
    if (from === undefined) {
      crashReporter.leaveBreadcrumb(`Router started at ${pathname}`, {}, 'navigation');
    } else if (pathname !== from) {
      delete params['screen'];
      delete params['params'];
      const to = `${pathname} ${JSON.stringify(redactPrivateData(params))}`;
      crashReporter.leaveBreadcrumb('Router state changed', { from, to }, 'navigation');
    }
    this.previousBreadcrumbPathname = pathname;
  }

  setUser(id: string, email: string, name: string): void {
    crashReporter.setUser(id, email, name);
  }

  signOutUser(): void {
    crashReporter.setUser();
  }

  private log(severity: ReportSeverity, listenerSeverity: ErrorSeverity, error: Error, extra: unknown): void {
    report(severity, error, extra);
    this.additionalErrorListeners.forEach((listener) => listener(listenerSeverity, error, extra));
  }
}

function report(severity: ReportSeverity, error: Error, extra: unknown = []): void {
  crashReporter.notify(error, severity, (sent) => sent.addMetadata('extra', redactPrivateData(extra)));
}

/** Sees every report, also of errors that the reporter caught by itself. */
function onReport(sent: Report): boolean {
  sent.addMetadata('app', { region: RegionConfig.country });
  if (crashReporter.releaseStage !== 'debug') return true;
  // The text only: the object may carry a whole request with its credentials.
  console[consoleMethods[sent.severity]](sent.error.stack ?? String(sent.error));
  return false;
}
