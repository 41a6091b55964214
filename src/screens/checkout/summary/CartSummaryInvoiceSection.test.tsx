import { act, fireEvent, screen } from '@testing-library/react';
import { createRef } from 'react';
import { expect, test } from 'vitest';
import { LoadingState } from '@/common/LoadingState';
import { Region } from '@/common/Region';
import { InvoiceData } from '@/stores/cart/InvoiceData';
import { RootStoreProvider } from '@/stores/useStores';
import { renderInApp } from '../../../../tests/renderInApp';
import { CartSummaryInvoiceSection, type InvoiceSectionHandle } from './CartSummaryInvoiceSection';

function renderSection(activeRegion: Region, invoiceData: InvoiceData) {
  const cartStore = {
    invoiceData,
    isInvoiceRequired: true,
    fetchInvoiceDataLoadingState: LoadingState.DONE,
    fetchInvoiceDataByNIP: async () => invoiceData.setCompanyName('Lipa'),
  };
  const section = createRef<InvoiceSectionHandle>();
  renderInApp(
    <RootStoreProvider value={{ cartStore, regionStore: { activeRegion } } as never}>
      <CartSummaryInvoiceSection ref={section} />
    </RootStoreProvider>,
  );
  return section;
}

test('data found for a company take the messages about empty fields away, and only those', async () => {
  const section = renderSection(Region.PL, new InvoiceData());
  await act(async () => expect(await section.current!.validate()).toBe(false));
  expect(screen.getByText('Company name is required')).toBeTruthy();

  await act(async () => void fireEvent.click(screen.getByText('Get Invoice Data')));
  expect(screen.getByDisplayValue('Lipa')).toBeTruthy();
  expect(screen.queryByText('Company name is required')).toBeNull();
  expect(screen.getByText('City is required')).toBeTruthy();
});

test('a field that makes capitals while somebody types has a keyboard that offers them, and corrects nothing', () => {
  renderSection(Region.GB, new InvoiceData(true, 'GB'));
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
