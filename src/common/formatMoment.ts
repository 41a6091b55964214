import { format } from 'date-fns/format';
import { readMoment } from './readMoment';

/** "24.12.2026  •  18:05" in the device's own time. Empty for a text that is no time. */
export function formatMoment(text: string | undefined): string {
  const moment = readMoment(text ?? '');
  return Number.isNaN(moment.getTime()) ? '' : format(moment, 'dd.MM.yyyy  •  HH:mm');
}
