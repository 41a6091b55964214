/*
 * Renders the event form with hand-made stores and drives it through its texts and labels. Checked
 * are the error messages, the fields handed to addCalendarEvent and the changes in the event
 * itself. Events and mocks are shared by the tests, and the last test changes the wedding, so a
 * test after it would see the new name.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { CalendarEvent } from '@/editor/presentation/CalendarEvent';
import { UserCelebrationData } from '@/engine/model/document/UserCelebrationData';
import { RootStoreProvider } from '@/stores/useStores';
import { renderInApp } from '../../../../tests/renderInApp';
import { CalendarEventModal } from './CalendarEventModal';

const createEvent = (day: number) => {
  // The colour is none of those that the form offers, which the last test relies on.
  const fields = { text: 'Wedding', year: 2027, month: 3, day, decoratorColor: '#123456', type: 'wedding' };
  return new CalendarEvent(Object.assign(new UserCelebrationData(), fields), true);
};

const wedding = createEvent(1);
const party = createEvent(2);
const addCalendarEvent = vi.fn<(fields: object) => void>();
const onClose = vi.fn<() => void>();
/**
 * The calendar starts in March 2027, so a new event begins on the 1st, the day of the wedding.
 */
const stores = (calendarEvents: CalendarEvent[]) =>
  ({
    editorStore: {
      presentation: { calendarEvents, addCalendarEvent },
      attributes: { findSelectedAttributeValue: () => ({ id: '2027-03-01' }) },
    },
    regionStore: { activeRegion: 'gb' },
    services: { errorTracking: { logError: vi.fn<() => void>() } },
  }) as never;

function open(event: CalendarEvent | null, events: CalendarEvent[]) {
  renderInApp(
    <RootStoreProvider value={stores(events)}>
      <CalendarEventModal calendarEvent={event} onClose={onClose} />
    </RootStoreProvider>,
  );
}

/**
 * The async act also waits for the promises of validation and submit, so that the expectations see
 * their result.
 */
const press = (name: string) => act(async () => void fireEvent.click(screen.getByText(name)));
const type = (text: string) =>
  act(async () => void fireEvent.change(screen.getByLabelText('Event name'), { target: { value: text } }));

// Otherwise calls made in one test would be counted in the next.
beforeEach(() => vi.clearAllMocks());

test('an event needs a name and a day of its own', async () => {
  open(null, [wedding]);
  expect(screen.getByText('0/30 characters')).toBeTruthy();
  await press('Add');
  expect(screen.getByText('Event name is required')).toBeTruthy();
  expect(screen.getByText('Date already has an event')).toBeTruthy();
  expect([addCalendarEvent.mock.calls, onClose.mock.calls]).toEqual([[], []]);
});

test('a new event lies on the first day of the calendar, with at most 30 characters', async () => {
  open(null, [party]);
  // The cake takes two UTF-16 units, the 30th and the 31st. The cut at 30 splits it, and the half
  // that is left goes too, so 29 letters remain.
  await type(`${'a'.repeat(29)}🎂 and more`);
  await press('Add');
  expect(addCalendarEvent).toHaveBeenCalledWith({
    text: 'a'.repeat(29),
    year: 2027,
    month: 3,
    day: 1,
    decoratorColor: '#F13A33',
    type: 'anniversary',
  });
  expect(onClose).toHaveBeenCalledOnce();
});

test('a changed event keeps its day and a colour that is not among ours', async () => {
  open(wedding, [wedding, party]);
  await type('Our day');
  await press('Apply');
  expect(wedding).toMatchObject({ text: 'Our day', month: 3, day: 1, decoratorColor: '#123456', type: 'wedding' });
});
