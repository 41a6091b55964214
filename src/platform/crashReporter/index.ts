import { toError } from '@/common/toError';
import { reportToVendorSink } from '@/platform/vendorSink';
import type { BreadcrumbType, CrashReporter, Report, ReportSeverity } from './types';
import { onUncaughtError } from './uncaughtErrors';

export type { CrashReporter, Report, ReportSeverity } from './types';

interface Breadcrumb {
  readonly time: string;
  readonly type: BreadcrumbType;
  readonly message: string;
  readonly metadata: unknown;
}

const maxBreadcrumbs = 50;

/** The reporter's SDK is not linked in; reports go to the vendor sink. */
class DevelopmentCrashReporter implements CrashReporter {
  readonly releaseStage = __DEV__ ? 'debug' : 'production';
  private onReport: ((report: Report) => boolean) | undefined;
  private breadcrumbs: Breadcrumb[] = [];
  private user: object | undefined;

  get isStarted(): boolean {
    return this.onReport !== undefined;
  }

  start(onReport: (report: Report) => boolean): void {
    this.onReport = onReport;
    onUncaughtError((thrown) => this.notify(toError(thrown), 'error'));
  }

  resume(): void {
    // One object serves the whole process, so its session never ended.
  }

  notify(error: Error, severity: ReportSeverity, prepare?: (report: Report) => void): void {
    const metadata: Record<string, unknown> = {};
    const report: Report = { error, severity, addMetadata: (section, values) => (metadata[section] = values) };
    prepare?.(report);
    if (!this.onReport?.(report)) return;
    const { name, message, stack } = error;
    const { breadcrumbs, user } = this;
    reportToVendorSink('crash-reports', 'report', { severity, name, message, stack, metadata, user, breadcrumbs });
  }

  leaveBreadcrumb(message: string, metadata: unknown = {}, type: BreadcrumbType = 'manual'): void {
    this.breadcrumbs = [...this.breadcrumbs, { time: new Date().toISOString(), type, message, metadata }].slice(
      -maxBreadcrumbs,
    );
  }

  setUser(id?: string, email?: string, name?: string): void {
    this.user = id === undefined ? undefined : { id, email, name };
  }
}

export const crashReporter: CrashReporter = new DevelopmentCrashReporter();
