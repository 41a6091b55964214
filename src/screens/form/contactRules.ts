import { z } from 'zod';
import { maskText } from '@/common/maskText';
import { t } from '@/i18n/t';
import { RegionConfig } from '@/services/config/RegionConfig';

// What every form asks of a name, a phone number and an address, with the words of that form. They are looked up when
// they are shown: the texts aren't there yet while modules load.

type PersonForm = 'editPersonalData' | 'deliveryAddress' | 'pickupDeliveryData';
type AddressForm = 'editAddress' | 'deliveryAddress';

/** A letter of any script with its marks, a space, an apostrophe or a hyphen. */
const nameCharacter = String.raw`[\p{L}\p{M} '-]`;
/** The first character may also be a digit or a sign. */
const namePattern = new RegExp(String.raw`^\S${nameCharacter}+$`, 'u');
const cityPattern = new RegExp(`^${nameCharacter}+$`, 'u');

/**
 * iPhones type a curved apostrophe by themselves, German and Czech ones the other way round. The shop gets the plain
 * one, also of what was pasted.
 */
const nameText = () => z.string().overwrite((text) => text.replace(/[‘’]/g, "'"));

/** Address books put marks around a number that nobody sees, and blanks that don't end a line. */
const phoneText = () => z.string().overwrite((text) => text.replace(/\p{Cf}/gu, '').replace(/\s/g, ' '));

/** British post codes are often typed in small letters, or without the blank before the last three characters. */
function spellPostCode(text: string): string {
  const capitals = text.trim().toUpperCase();
  const spellings = [capitals, capitals.replace(/(?=.{3}$)/, ' ')];
  return spellings.find((spelling) => new RegExp(RegionConfig.postalCodeRegexp).test(spelling)) ?? text;
}

/** Lengths count UTF-16 units; the library's own rules count whole characters. */
const hasLength =
  (from: number, to = Infinity) =>
  (text: string) =>
    text.length >= from && text.length <= to;

/** `pattern` is for the whole name. */
export function personRules(form: PersonForm, pattern = namePattern) {
  const nameRule = (field: 'firstName' | 'lastName') =>
    nameText()
      .refine(hasLength(2), { error: () => t(`${form}:${field}Input.errorMessage.require`) })
      .regex(pattern, { error: () => t(`${form}:${field}Input.errorMessage.format`) });
  const phoneMessage = (problem: 'min' | 'max' | 'format') => ({
    error: () => t(`${form}:phoneInput.errorMessage.${problem}`),
  });
  return {
    firstName: nameRule('firstName'),
    lastName: nameRule('lastName'),
    phone: phoneText()
      .refine(hasLength(9), phoneMessage('min'))
      .refine(hasLength(0, 15), phoneMessage('max'))
      .regex(/^\+?[0-9 ]+$/, phoneMessage('format')),
  };
}

export const addressRules = (form: AddressForm) => ({
  street: z.string().refine(hasLength(1), { error: () => t(`${form}:streetInput.errorMessage.require`) }),
  houseNumber: z
    .string()
    .refine(hasLength(1), { error: () => t(`${form}:houseNumberInput.errorMessage.require`) })
    .regex(/^[0-9A-Za-z/. -]+$/, { error: () => t(`${form}:houseNumberInput.errorMessage.format`) }),
  postCode: z
    .string()
    .overwrite(spellPostCode)
    .refine((text) => new RegExp(RegionConfig.postalCodeRegexp).test(text), {
      error: () => t(`${form}:postalCodeInput.errorMessage.format`),
    }),
  city: nameText()
    .refine(hasLength(1), { error: () => t(`${form}:cityInput.errorMessage.require`) })
    .regex(cityPattern, { error: () => t(`${form}:cityInput.errorMessage.format`) }),
});

/** Regions without a mask take the post code as it is typed. */
export const formatPostCode = (text: string) =>
  RegionConfig.postalCodeMask ? maskText(RegionConfig.postalCodeMask, text) : text;
