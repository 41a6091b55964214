export const CalendarCelebrationType = {
  ANNIVERSARY: 'anniversary',
  BIRTHDAY: 'birthday',
  GRADUATION: 'graduation',
  PARTY: 'party',
  WEDDING: 'wedding',
  OTHER: 'other',
  NONE: 'none',
} as const;

export type CalendarCelebrationType = (typeof CalendarCelebrationType)[keyof typeof CalendarCelebrationType];
