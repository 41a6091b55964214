import { format } from 'date-fns/format';

/** "24.12.2026  •  18:05" in the device's own time. Empty for a text that is no time. */
export function formatMoment(text: string | undefined): string {
  // The shop puts a blank between day and time, which some phones don't read.
  const moment = new Date(text?.replace(' ', 'T') ?? '');
  return Number.isNaN(moment.getTime()) ? '' : format(moment, 'dd.MM.yyyy  •  HH:mm');
}
