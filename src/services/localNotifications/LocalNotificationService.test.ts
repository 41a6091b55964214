import { beforeEach, expect, test, vi } from 'vitest';
import { imageManipulation } from '@/platform/imageManipulation';
import { localNotifications, type PressListener } from '@/platform/localNotifications';
import { type AnnouncedProposition, LocalNotificationService } from './LocalNotificationService';

let lastDate: number;
const storage = {
  getLastLocalNotificationDateForPropositions: () => lastDate,
  saveLastLocalNotificationDateForPropositions: () => void (lastDate = Date.now()),
  deleteLastLocalNotificationDateForPropositions: () => void (lastDate = 0),
};

const display = vi.spyOn(localNotifications, 'display').mockResolvedValue();
const overlay = vi
  .spyOn(imageManipulation, 'overlay')
  .mockImplementation(async (base, pictures) =>
    [base, ...pictures.map(({ uri, position: { x, y } }) => `${uri}@${x},${y}`)].join('+'),
  );
vi.spyOn(imageManipulation, 'resize').mockImplementation(async (uri, { width, height }) => `${uri}:${width}x${height}`);
vi.spyOn(imageManipulation, 'rotate').mockImplementation(async (uri, degrees) => `${uri}/${degrees}`);
vi.spyOn(imageManipulation, 'createWhiteSheet').mockImplementation(
  async ({ width, height }) => `sheet:${width}x${height}`,
);
vi.spyOn(imageManipulation, 'getSize').mockResolvedValue({ width: 200, height: 100 });
vi.spyOn(console, 'warn').mockReturnValue();

const photos = new Map(['a', 'b', 'c'].map((id) => [id, { uri: id }]));
const slot = { x: 0.1, y: 0.2, width: 0.5, height: 0.5 };

const proposition = (changes: Partial<AnnouncedProposition> = {}): AnnouncedProposition => ({
  id: 'p',
  name: 'Summer',
  variant: { productGroup: 'fotoksiazka' },
  photos: [
    { id: 'a', isSelected: true, score: 0.2 },
    { id: 'b', isSelected: false, score: 0.9 },
    { id: 'c', isSelected: true, score: 0.8 },
  ],
  imageSlots: [slot],
  ...changes,
});

beforeEach(() => {
  lastDate = 0;
  vi.clearAllMocks();
});

const pictureOf = async (changes: Partial<AnnouncedProposition>) => {
  await new LocalNotificationService(storage).triggerNotificationForNewProposition(proposition(changes), photos, true);
  return display.mock.calls[0]?.[0].picture;
};

test.each([
  ['a book keeps the order of its photos', {}, 'sheet:500x500+a:250x250@50,100'],
  [
    'a calendar shows its best photo',
    { variant: { productGroup: 'kalendarz-basic' } },
    'sheet:500x500+c:250x250@50,100',
  ],
  [
    'a calendar named by the app’s own group',
    { variant: { productGroup: 'calendar' } },
    'sheet:500x500+c:250x250@50,100',
  ],
  ['photos lie on the proposition’s picture', { thumbnailUrl: 'thumb' }, 'thumb:200x100+a:100x50@20,20'],
  [
    'several photos are laid on it in one go',
    { imageSlots: [slot, { ...slot, x: 0.5 }] },
    'sheet:500x500+a:250x250@50,100+c:250x250@250,100',
  ],
  ['a turned photo', { imageSlots: [{ ...slot, rotation: 90 }] }, 'sheet:500x500+a/90:250x250@50,100'],
  ['more places than photos: no picture', { imageSlots: [slot, slot, slot] }, undefined],
])('%s', async (_title, changes, picture) => {
  expect(await pictureOf(changes)).toBe(picture);
});

test('a failing picture operation leaves the announcement without a picture', async () => {
  overlay.mockRejectedValueOnce(new Error('no memory'));
  expect(await pictureOf({})).toBeUndefined();
  expect(display).toHaveBeenCalledWith(expect.objectContaining({ body: 'Summer', data: { propositionId: 'p' } }));
});

test('propositions are announced once in seven days, unless somebody pressed on one', async () => {
  vi.useFakeTimers({ now: 1_800_000_000_000 });
  const service = new LocalNotificationService(storage);
  const announce = (isForced?: boolean) =>
    service.triggerNotificationForNewProposition(proposition(), photos, isForced);
  let press: PressListener | undefined;
  vi.spyOn(localNotifications, 'onForegroundPress').mockImplementation((listener) => ((press = listener), () => {}));
  service.addNotificationListener(() => undefined);

  // Photos come in bursts.
  await Promise.all([announce(), announce()]);
  vi.advanceTimersByTime(604_799_999);
  await announce();
  await announce(true);
  expect(display).toHaveBeenCalledTimes(2);

  vi.advanceTimersByTime(1);
  await announce();
  await press?.({ propositionId: 'p' });
  await announce();
  expect(display).toHaveBeenCalledTimes(4);
  vi.useRealTimers();
});

test('the notification that opened the app is told apart, and the background listener is one for all', async () => {
  const onBackgroundPress = vi.spyOn(localNotifications, 'onBackgroundPress');
  vi.spyOn(localNotifications, 'getInitialNotification').mockResolvedValue({ data: { propositionId: 'p' } });
  const listener = vi.fn();
  new LocalNotificationService(storage).addNotificationListener(listener);
  new LocalNotificationService(storage).addNotificationListener(() => undefined);

  await vi.waitFor(() => expect(listener.mock.calls).toEqual([[{ propositionId: 'p' }, true]]));
  expect(onBackgroundPress.mock.calls.length).toBeLessThanOrEqual(1);
});
