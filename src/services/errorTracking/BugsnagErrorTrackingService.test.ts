import { beforeEach, expect, test, vi } from 'vitest';
import { ErrorSeverity } from '@/common/ErrorSeverity';
import { crashReporter } from '@/platform/crashReporter';
import { BugsnagErrorTrackingService } from './BugsnagErrorTrackingService';

const notify = vi.spyOn(crashReporter, 'notify');
const leaveBreadcrumb = vi.spyOn(crashReporter, 'leaveBreadcrumb');
vi.spyOn(console, 'error').mockReturnValue();
vi.spyOn(console, 'warn').mockReturnValue();

beforeEach(() => vi.clearAllMocks());

test.each([
  ['Broken', 'error', ErrorSeverity.ERROR],
  ['Status 408 (Request Timeout)', 'warning', ErrorSeverity.WARNING],
  ['request timeout', 'warning', ErrorSeverity.WARNING],
  ['connect ETIMEDOUT', 'warning', ErrorSeverity.WARNING],
])('the error "%s" is reported once, as %s', (message, severity, listenerSeverity) => {
  const service = new BugsnagErrorTrackingService();
  const listener = vi.fn();
  service.addErrorListener(listener);
  const error = new Error(message);
  service.logError(error);

  expect(notify.mock.calls.map((call) => call.slice(0, 2))).toEqual([[error, severity]]);
  expect(listener.mock.calls).toEqual([[listenerSeverity, error, undefined]]);
});

test('a second service of the process goes on with the same reporter', () => {
  new BugsnagErrorTrackingService();
  const start = vi.spyOn(crashReporter, 'start');
  const resume = vi.spyOn(crashReporter, 'resume');
  new BugsnagErrorTrackingService();
  expect(start).not.toHaveBeenCalled();
  expect(resume).toHaveBeenCalledTimes(1);
});

test('each new path leaves one breadcrumb', () => {
  const service = new BugsnagErrorTrackingService();
  service.addNavigationBreadCrumb('/', { screen: 'a' });
  service.addNavigationBreadCrumb('/cart', { screen: 'a', params: {}, id: '1' });
  service.addNavigationBreadCrumb('/cart', { id: '2' });

  expect(leaveBreadcrumb.mock.calls.map(([, metadata]) => metadata)).toEqual([
    {},
    { from: '/', to: '/cart {"id":"1"}' },
  ]);
});
