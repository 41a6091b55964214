import { format } from 'date-fns/format';
import type { Region } from '@/common/Region';
import { RegionUtil } from './RegionUtil';

export const DeliveryProviderUtil = {
  /** "Wed 15 Jan." in the language of the active region, whose code is given. Throws for a text that is no date. */
  formatDeliveryDate: (date: string, region: Region): string =>
    // Some languages end the short month with a full stop of its own.
    format(new Date(date), 'EE d MMM.', { locale: RegionUtil.getDateLocale(region) }).replace(/\.\.$/, '.'),
};
