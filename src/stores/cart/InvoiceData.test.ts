/*
 * Checks how tax numbers are validated, split from their prefix and tidied while being typed. The
 * first test asks a region's rules directly; the later ones drive `InvoiceData`, whose setters
 * pick the rules by the prefix it holds. The prefix therefore has to be in place before the number
 * is set.
 */
import { expect, test } from 'vitest';
import { InvoiceData } from './InvoiceData';
import { getInvoiceRules, InvoiceRegions } from './InvoiceRegions';

// In 123-456-78-90 the weighted sum is 230, which leaves 10 when divided by 11, and no last digit
// can equal that.
test.each([
  ['PL', '123-456-32-18', true],
  ['PL', '123-456-32-19', false],
  ['PL', '123-456-78-90', false],
  ['PL', '000-000-00-00', true],
  ['PL', '1234563218', false],
  ['', '123-456-32-18', true],
  ['DE', '123456789', true],
  ['DE', '12345678', false],
  ['CY', '12345678L', true],
  ['GB', 'GD001', true],
  ['IE', '1234567WA', true],
])('%s tax number %s', (prefix, number, isValid) => {
  expect(getInvoiceRules(prefix).validation(number)).toBe(isValid);
});

test('the prefixes stand in the order in which they are offered', () => {
  expect(Object.keys(InvoiceRegions).join(' ')).toBe(
    'PL AT BE BG CY CZ DE DK EE EL ES FI FR GB HU IE IT LT LU LV MT NL NO PT RO SE SI SK',
  );
});

test('a stored number brings its prefix along, and one without keeps the prefix', () => {
  const invoice = new InvoiceData();
  invoice.updateFromJSON({ nip: 'de123456789', companyName: 'Foto GmbH', city: 'Ulm', postCode: '89073' });
  expect([invoice.nipPrefix, invoice.nipNumber, invoice.cityWithPostCode]).toEqual(['DE', '123456789', '89073 Ulm']);
  invoice.updateFromJSON(null);
  expect(invoice.toServerJSON()).toEqual({ nip: 'DE', companyName: '', city: '', street: '', postCode: '' });

  const polish = new InvoiceData();
  polish.setNipNumber('1234563218');
  expect(polish.toServerJSON().nip).toBe('123-456-32-18');
  polish.setNipPrefix('');
  expect(polish.nipPrefix).toBe('');
});

// FR303265045 keeps its letters, as the 9 characters after FR are no whole French number, while
// FR40303265045 leaves 11 and loses them.
test.each([
  ['GB', 'GB123456789', '123456789'],
  ['GB', 'gb 123 4567 89 012', '123456789012'],
  ['GB', 'GD001', 'GD001'],
  ['FR', 'FR40303265045', '40303265045'],
  ['FR', 'FR303265045', 'FR303265045'],
  ['ES', 'ESB12345678', 'B12345678'],
  ['ES', 'b1234567z', 'B1234567Z'],
  ['AT', 'ATU12345678', 'U12345678'],
  ['DE', 'DE123456789', '123456789'],
  ['PL', 'PL1234563218', '123-456-32-18'],
] as const)('a %s number typed as %s does not repeat the prefix', (prefix, typed, number) => {
  const invoice = new InvoiceData(true, prefix);
  invoice.setNipNumber(typed);
  expect(invoice.nipNumber).toBe(number);

  invoice.setNipNumber('');
  // Each key is added to what the field holds by then, so dashes already put in pass through the
  // setter again.
  for (const character of typed) invoice.setNipNumber(invoice.nipNumber + character);
  expect(invoice.nipNumber, 'key by key').toBe(number);
});
