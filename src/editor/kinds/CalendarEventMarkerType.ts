/** What a customer's calendar event is about. The order is that of the choice on the screen. */
export const CalendarEventMarkerType = {
  ANNIVERSARY: 'anniversary',
  BIRTHDAY: 'birthday',
  GRADUATION: 'graduation',
  PARTY: 'party',
  WEDDING: 'wedding',
  OTHER: 'other',
} as const;

export type CalendarEventMarkerType = (typeof CalendarEventMarkerType)[keyof typeof CalendarEventMarkerType];
