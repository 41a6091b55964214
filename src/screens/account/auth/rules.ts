import { z } from 'zod';
import { t } from '@/i18n/t';

// Messages are looked up when they are shown: the texts aren't there yet while modules load.

/** Only tells slips of the finger. Which addresses exist is for the shop to say. */
const emailPattern = /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/u;

/** Keyboards put a space behind a suggested address, so spaces around it don't count. */
export const emailRule = (texts: 'signIn' | 'signUp' | 'resetPassword') =>
  z
    .string()
    .trim()
    .min(1, { error: () => t(`${texts}:emailInput.errorMessage.require`) })
    .regex(emailPattern, { error: () => t(`${texts}:emailInput.errorMessage.invalid`) });

export const passwordRule = (texts: 'signIn' | 'signUp') =>
  z.string().min(6, { error: () => t(`${texts}:passwordInput.errorMessage.min`) });
