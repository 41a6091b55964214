import { z } from 'zod';
import { t } from '@/i18n/t';
import { RegionConfig } from '@/services/config/RegionConfig';

// Messages are looked up when they are shown: the texts aren't there yet while modules load.

/** A letter of any script with its marks, a space, an apostrophe or a hyphen. */
const nameCharacter = String.raw`[\p{L}\p{M} '-]`;
/** The first character may also be a digit or a sign. */
const namePattern = new RegExp(String.raw`^\S${nameCharacter}+$`, 'u');
const cityPattern = new RegExp(`^${nameCharacter}+$`, 'u');

/** Lengths count UTF-16 units; the library's own rules count whole characters. */
const hasLength =
  (from: number, to = Infinity) =>
  (text: string) =>
    text.length >= from && text.length <= to;

const nameRule = (field: 'firstName' | 'lastName') =>
  z
    .string()
    .refine(hasLength(2), { error: () => t(`editPersonalData:${field}Input.errorMessage.require`) })
    .regex(namePattern, { error: () => t(`editPersonalData:${field}Input.errorMessage.format`) });

const phoneMessage = (problem: 'min' | 'max' | 'format') => ({
  error: () => t(`editPersonalData:phoneInput.errorMessage.${problem}`),
});

export const personalDataSchema = z.object({
  firstName: nameRule('firstName'),
  lastName: nameRule('lastName'),
  birthDate: z.string(),
  phone: z
    .string()
    .refine(hasLength(9), phoneMessage('min'))
    .refine(hasLength(0, 15), phoneMessage('max'))
    .regex(/^\+?[0-9 ]+$/, phoneMessage('format')),
});

export const addressSchema = z.object({
  street: z.string().refine(hasLength(1), { error: () => t('editAddress:streetInput.errorMessage.require') }),
  houseNumber: z
    .string()
    .refine(hasLength(1), { error: () => t('editAddress:houseNumberInput.errorMessage.require') })
    .regex(/^[0-9A-Za-z/. -]+$/, { error: () => t('editAddress:houseNumberInput.errorMessage.format') }),
  postCode: z.string().refine((text) => new RegExp(RegionConfig.postalCodeRegexp).test(text), {
    error: () => t('editAddress:postalCodeInput.errorMessage.format'),
  }),
  city: z
    .string()
    .refine(hasLength(1), { error: () => t('editAddress:cityInput.errorMessage.require') })
    .regex(cityPattern, { error: () => t('editAddress:cityInput.errorMessage.format') }),
});
