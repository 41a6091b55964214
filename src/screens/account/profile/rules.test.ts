/*
 * Checks the two profile schemas: which texts they accept, which message comes first for a bad
 * one, and how accepted texts are changed before they are sent. Messages depend on the installed
 * English texts and post codes on the shared `RegionConfig`, so both are set before the tests run.
 */
import { beforeAll, expect, onTestFinished, test } from 'vitest';
import { installTexts } from '@/i18n/t';
import { RegionConfig } from '@/services/config/RegionConfig';
import { regionRecords } from '@/stores/region/regionRecords';
import { addressSchema, personalDataSchema } from './rules';

beforeAll(async () => {
  await installTexts('en', 'quillmere');
  // Two digits, a hyphen and three digits: "30-001" passes and "30001" doesn't.
  RegionConfig.postalCodeRegexp = '^\\d{2}-\\d{3}$';
});

/**
 * Valid as it stands, so a message in a test can only come from the one field that the test
 * replaces.
 */
const person = { firstName: 'Anna', lastName: 'Nowak', birthDate: '', phone: '600 100 200' };
const address = { street: 'Lipowa', houseNumber: '8', postCode: '30-001', city: 'Kraków' };

test.each([
  ['firstName', 'Anna-Maria', undefined],
  ['firstName', "O'Neil", undefined],
  ['firstName', 'Zoe\u0308', undefined],
  ['firstName', 'A', 'First name is required'],
  // One character that takes two units.
  ['firstName', '\u{20000}', 'Invalid first name format'],
  ['lastName', ' Nowak', 'Invalid last name format'],
  ['lastName', 'O’Neil', undefined],
  ['phone', '', 'Phone number too short'],
  ['phone', '+48 600 100 200', undefined],
  ['phone', '+48 600 100 2001', 'Phone number too long'],
  ['phone', '600-100-200', 'Invalid phone number format'],
  ['phone', '\u202A+48\u00A0600\u00A0100\u00A0200\u202C', undefined],
])('%s "%s": %s', (field, text, message) => {
  // Accepted input has no `error`, so the optional chain gives undefined, which is what the rows
  // for valid texts expect.
  const { error } = personalDataSchema.safeParse({ ...person, [field]: text });
  expect(error?.issues[0]?.message).toBe(message);
});

test.each([
  ['houseNumber', '12/3A', undefined],
  ['houseNumber', '12#3', 'Invalid house number format'],
  ['postCode', '30001', 'Invalid postcode format'],
  ['city', 'Saint-Étienne', undefined],
  ['city', 'L’Aquila', undefined],
  ['city', 'Kraków 2', 'Invalid city format'],
])('%s "%s": %s', (field, text, message) => {
  const { error } = addressSchema.safeParse({ ...address, [field]: text });
  expect(error?.issues[0]?.message).toBe(message);
});

test('a number from the address book goes to the shop without the marks that nobody sees', () => {
  // Direction marks surround the number, and its gaps are no-break spaces. Parsing drops the
  // former and turns the latter into plain spaces.
  const phone = '\u202A+48\u00A0600\u00A0100\u00A0200\u202C';
  expect(personalDataSchema.parse({ ...person, phone }).phone).toBe('+48 600 100 200');
});

// Case, outer spaces and a missing inner space don't matter: all four rows end as "SW1A 1AA".
test.each(['SW1A 1AA', 'sw1a 1aa', 'SW1A1AA', ' sw1a1aa '])('"%s" is a British post code', (postCode) => {
  const { postalCodeRegexp } = RegionConfig;
  // Registered before the pattern is replaced, so that the shared config is restored even when the
  // expectation fails.
  onTestFinished(() => void Object.assign(RegionConfig, { postalCodeRegexp }));
  RegionConfig.postalCodeRegexp = regionRecords.quillmere.gb!.postalCodeRegexp;
  expect(addressSchema.parse({ ...address, postCode }).postCode).toBe('SW1A 1AA');
});

test('the shop gets the plain apostrophe for those that iPhones type', () => {
  // The right and the left curly quote both become the straight one.
  expect(personalDataSchema.parse({ ...person, lastName: 'O’Neil' }).lastName).toBe("O'Neil");
  expect(personalDataSchema.parse({ ...person, lastName: 'O‘Neil' }).lastName).toBe("O'Neil");
  expect(addressSchema.parse({ ...address, city: 'L’Aquila' }).city).toBe("L'Aquila");
});
