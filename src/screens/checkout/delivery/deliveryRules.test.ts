/*
 * Runs the same names through the schemas of both forms and checks in which order the address
 * schema reports its mistakes.
 */
import { beforeAll, expect, test } from 'vitest';
import { installTexts } from '@/i18n/t';
import { RegionConfig } from '@/services/config/RegionConfig';
import { deliveryAddressSchema, pickupRecipientSchema } from './deliveryRules';

beforeAll(async () => {
  // The tests compare messages in English, so the texts have to be there first.
  await installTexts('en', 'quillmere');
  RegionConfig.postalCodeRegexp = '^\\d{2}-\\d{3}$';
});

const address = {
  firstName: 'Anna',
  lastName: 'Nowak',
  street: 'Lipowa',
  houseNumber: '8',
  postCode: '30-001',
  city: 'Kraków',
  phone: '600 100 200',
};

test('the courier reads names of any script, the labels of pickup points fewer letters', () => {
  // Only the last name varies and the rest is valid, so the first issue, if any, is about it.
  const judge = (lastName: string) =>
    [deliveryAddressSchema, pickupRecipientSchema].map(
      (schema) => schema.safeParse({ ...address, lastName }).error?.issues[0]?.message,
    );
  const wrong = 'Invalid last name format';
  // Each pair holds the answer of the address, then of the pickup. Řeház passes the second because
  // its first character is free, while the ř inside Dvořák fails.
  expect(
    Object.fromEntries(
      ['Żółć-Müller', 'Dvořák', "O'Neil", 'Řeház', '7Up', 'Smith 2', ' Nowak'].map((name) => [name, judge(name)]),
    ),
  ).toEqual({
    'Żółć-Müller': [undefined, undefined],
    Dvořák: [undefined, wrong],
    "O'Neil": [undefined, wrong],
    Řeház: [undefined, undefined],
    '7Up': [undefined, undefined],
    'Smith 2': [wrong, wrong],
    ' Nowak': [wrong, wrong],
  });
});

test('the mistakes of an address are told from top to bottom', () => {
  const empty = Object.fromEntries(Object.keys(address).map((name) => [name, '']));
  const { issues = [] } = deliveryAddressSchema.safeParse(empty).error ?? {};
  expect([...new Set(issues.map(({ path }) => path[0]))]).toEqual(Object.keys(address));
});
