/*
 * Checks which texts and messages the invoice section shows as its data are typed, downloaded or
 * sent again by the shop. A new cart store is opened before each test and shared by the renders
 * within it, so rendering twice stands for coming back to the same cart.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { createRef } from 'react';
import { beforeEach, expect, test } from 'vitest';
import { Region } from '@/common/Region';
import { sampleCart } from '@/stores/cart/sampleCart';
import { RootStoreProvider } from '@/stores/useStores';
import { answer } from '../../../../tests/fakeServices';
import { openCart } from '../../../../tests/openCart';
import { renderInApp } from '../../../../tests/renderInApp';
import { CartSummaryInvoiceSection, type InvoiceSectionHandle } from './CartSummaryInvoiceSection';
import { InvoicePrefixScreen } from './InvoicePrefixScreen';

const company = { nip: '123-456-32-18', companyName: 'Lipa', street: 'Lipowa 8', postCode: '30-001', city: 'Kraków' };
let found: object;
let cartStore: ReturnType<typeof openCart>['store'];
beforeEach(() => {
  found = company;
  // The company is looked up only when the download asks for it, so a test can still replace it.
  cartStore = openCart([], { getCompanyDataByNIP: async () => answer(found) }).store;
});

function renderSection(activeRegion: Region = Region.PL) {
  // Takes the earlier render away, or the queries by label would find the fields of both.
  cleanup();
  const section = createRef<InvoiceSectionHandle>();
  renderInApp(
    <RootStoreProvider value={{ cartStore, regionStore: { activeRegion } } as never}>
      <CartSummaryInvoiceSection ref={section} />
    </RootStoreProvider>,
  );
  return section;
}

/**
 * Maps the label of each field to its text, and gives an empty object when there are no fields.
 */
const readFields = () =>
  Object.fromEntries(
    screen.queryAllByRole<HTMLInputElement>('textbox').map((field) => [field.getAttribute('aria-label'), field.value]),
  );
const type = (name: string, value: string) => fireEvent.change(screen.getByLabelText(name), { target: { value } });

test('data found for a company take the messages about empty fields away, and only those', async () => {
  // With no city in the answer, the message about the city has to outlast the download, while the
  // one about the name goes.
  found = { ...company, city: '' };
  cartStore.toggleIsInvoiceRequired();
  const section = renderSection();
  await act(async () => expect(await section.current!.validate()).toBe(false));
  expect(screen.getByText('Company name is required')).toBeTruthy();

  await act(async () => void fireEvent.click(screen.getByText('Get Invoice Data')));
  expect(screen.getByDisplayValue('Lipa')).toBeTruthy();
  expect(screen.queryByText('Company name is required')).toBeNull();
  expect(screen.getByText('City is required')).toBeTruthy();
});

test('the fields show what was typed for this cart, and nothing that only the shop remembers', async () => {
  const remembered = sampleCart([], { isInvoiceRequired: true, invoiceData: company });
  cartStore.updateFromJson(remembered);
  renderSection();
  const empty = { 'VAT Number': '', 'Company Name': '', Street: '', Postcode: '', City: '' };
  expect(readFields()).toEqual(empty);

  await act(async () => type('VAT Number', '12'));
  // The shop sends its old data for the same cart again, which must not replace the typed number.
  cartStore.updateFromJson(remembered);
  renderSection();
  expect(readFields()).toEqual({ ...empty, 'VAT Number': '12' });
  // The typed 12 is judged again after the return, but the city, which nobody touched, is not
  // complained about.
  expect(await screen.findByText('Invalid VAT number')).toBeTruthy();
  expect(screen.queryByText('City is required')).toBeNull();

  // Ordered on another device, say.
  act(() => cartStore.updateFromJson({ ...remembered, id: 71 }));
  // Another cart id ends what was typed, and the data that came with it stay out of the fields,
  // too.
  expect(readFields()).toEqual(empty);
});

test('the country that was chosen before anything was typed stays', () => {
  const remembered = sampleCart([], { isInvoiceRequired: true, invoiceData: { nip: 'GB123456789' } });
  cartStore.updateFromJson(remembered);
  renderInApp(
    <RootStoreProvider value={{ cartStore } as never}>
      <InvoicePrefixScreen />
    </RootStoreProvider>,
  );
  fireEvent.click(screen.getByRole('radio', { name: 'DE' }));
  // The answer with GB comes once more after the choice. DE must survive it although no field was
  // typed into.
  cartStore.updateFromJson(remembered);
  expect(cartStore.invoiceData.nipPrefix).toBe('DE');
});

test('a field that makes capitals while somebody types has a keyboard that offers them, and corrects nothing', () => {
  cartStore.toggleIsInvoiceRequired();
  cartStore.invoiceData.setNipPrefix('GB');
  renderSection(Region.GB);
  // Finds the fields by what they do: ab is typed into each, and those that then show something
  // else are kept. A further field that makes capitals would thus turn up in the list below.
  // Read-only fields take no typing and are left out.
  const changing = screen.getAllByRole<HTMLInputElement>('textbox').filter((field) => {
    if (field.readOnly) return false;
    fireEvent.change(field, { target: { value: 'ab' } });
    return field.value !== 'ab';
  });
  const keyboards = changing.map((field) => [
    field.getAttribute('aria-label'),
    field.getAttribute('autocapitalize'),
    field.getAttribute('autocorrect'),
  ]);
  expect(keyboards).toEqual([
    ['VAT Number', 'characters', 'off'],
    ['Postcode', 'characters', 'off'],
  ]);
});
