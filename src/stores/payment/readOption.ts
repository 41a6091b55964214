import { readImage } from '@/common/offer/ImageSource';
import type { KnownPaymentOptionJson } from './paymentSchemas';

/** What every way to pay has. */
export const readOption = ({ id, name, type, icon }: KnownPaymentOptionJson) => ({
  id,
  name,
  type,
  icon: readImage(icon),
});
