import { beforeEach, expect, test, vi } from 'vitest';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { attribution } from '@/platform/attribution';
import { pushMessages } from '@/platform/pushMessages';
import { trackingPrompt } from '@/platform/trackingPrompt';
import { Env } from '@/services/config/Env';
import { RegionConfig } from '@/services/config/RegionConfig';
import { BugsnagErrorTrackingService } from '@/services/errorTracking/BugsnagErrorTrackingService';
import { MultiAnalyticsService } from './MultiAnalyticsService';

const addTags = vi.spyOn(pushMessages, 'addTags');
const removeTags = vi.spyOn(pushMessages, 'removeTags');
const logEvent = vi.spyOn(attribution, 'logEvent');

const create = () => {
  const service = new MultiAnalyticsService(new BugsnagErrorTrackingService());
  return { service, capture: vi.spyOn(service.postHogClient, 'capture') };
};

beforeEach(() => vi.clearAllMocks());

test('navigation is told once a route, with where it came from', () => {
  const { service, capture } = create();
  service.logNavigate('/', {});
  service.logNavigate('/', { tab: '1' });
  service.logNavigate('/cart', { screen: 'x', id: '1' });
  service.logEvent(AnalyticsEventType.EVENT, [], 'pressed');
  service.logNavigate('/editor/presentation', {});
  service.logNavigate('/profile', {});

  expect(capture.mock.calls).toEqual([
    ['Navigation', { eventData: 'App initiated at "home"', eventTags: ['Offer'] }],
    ['Navigation', { eventData: '"home" -> "/cart"', eventTags: ['Cart'], eventExtra: { id: '1' } }],
    ['Event', { eventData: 'pressed', currentScreen: '/cart' }],
    ['Navigation', { eventData: '"/cart" -> "/editor/presentation"', eventTags: ['Editor'] }],
    ['Navigation', { eventData: '"/editor/presentation" -> "/profile"' }],
  ]);
});

test('events carry the open project, and a failing client disturbs nobody', () => {
  const { service, capture } = create();
  service.setCurrentProjectId('p1');
  service.logEvent(AnalyticsEventType.EVENT, [], 'saved');
  expect(capture).toHaveBeenCalledWith('Event', expect.objectContaining({ projectId: 'p1' }));
  capture.mockImplementation(() => {
    throw new Error('offline');
  });
  expect(() => service.logEvent(AnalyticsEventType.EVENT, [], 'saved')).not.toThrow();
});

test('every reported error becomes an exception in product analytics', () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const errorTracking = new BugsnagErrorTrackingService();
  const service = new MultiAnalyticsService(errorTracking);
  const captureException = vi.spyOn(service.postHogClient, 'captureException');
  const error = new Error('broken');
  errorTracking.logWarning(error);
  expect(captureException.mock.calls).toEqual([[error, { eventData: 'warning' }]]);
});

test('only the production build counts in campaigns; tags are set in every build', () => {
  const { service } = create();
  const order = { af_order_id: '1', af_content_id: [], af_quantity: [], af_currency: 'PLN', af_price: 9 };
  service.createOrder(order);
  expect(logEvent).not.toHaveBeenCalled();
  expect(addTags).toHaveBeenCalledWith({ last_order: expect.stringMatching(/^\d{10}$/), price: '9' });
  expect(removeTags).toHaveBeenCalledWith(['cart_update', 'product_name', 'product_type']);

  RegionConfig.analyticsName = 'cz';
  const profile = Env.PROFILE;
  Object.assign(Env, { PROFILE: 'prod' });
  service.createOrder(order);
  Object.assign(Env, { PROFILE: profile });
  expect(logEvent).toHaveBeenCalledWith('create_order', { ...order, timestamp: expect.any(Number), region: 'cz' });
});

test('cart tags stay while the cart holds something', () => {
  const { service } = create();
  const data = { af_content_id: '1', af_content_type: 'prints', af_currency: 'PLN', af_price: 1 };
  service.removeFromCart(data, false);
  expect(removeTags).not.toHaveBeenCalled();
  service.removeFromCart(data, true);
  expect(removeTags).toHaveBeenCalledTimes(1);
});

test('the tracking question is put only where the system still lets the app ask', async () => {
  const { service } = create();
  const ask = vi
    .spyOn(trackingPrompt, 'requestPermission')
    .mockResolvedValue({ status: 'denied', granted: false, canAskAgain: false });
  const read = vi.spyOn(trackingPrompt, 'getPermission');

  read.mockResolvedValue({ status: 'granted', granted: true, canAskAgain: true });
  await service.init();
  expect([service.trackingTransparencyStatus, ask.mock.calls.length]).toEqual(['granted', 0]);

  read.mockResolvedValue({ status: 'undetermined', granted: false, canAskAgain: true });
  await service.init();
  expect([service.trackingTransparencyStatus, ask.mock.calls.length]).toEqual(['denied', 1]);
});
