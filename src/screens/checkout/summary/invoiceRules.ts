/*
 * Defines what a valid invoice is, as the zod schema that the invoice form's resolver runs while
 * an invoice is required.
 */
import { z } from 'zod';
import { t, type TextKey } from '@/i18n/t';
import { getInvoiceRules } from '@/stores/cart/InvoiceRegions';

/**
 * The message is a function, so its text is looked up when a test fails and not when the module
 * loads. A single space has length 1 and passes.
 */
const filled = (key: TextKey) => z.string().min(1, { error: () => t(key) });

/**
 * The number and post code are plain strings here because their rules depend on the prefix, which
 * a single field's rule cannot see.
 */
const rules = z.object({
  nipPrefix: z.string(),
  nipNumber: z.string(),
  companyName: filled('cartSummary:companyNameInput.errorMessage.require'),
  street: filled('cartSummary:streetInput.errorMessage.require'),
  postCode: z.string(),
  city: filled('cartSummary:cityInput.errorMessage.require'),
});

export type InvoiceValues = z.infer<typeof rules>;

/** Those of the country that the prefix names. All of them are tested, also when one fails. */
export const invoiceSchema = z.object(rules.shape).check(
  z.refine(({ nipPrefix, nipNumber }: InvoiceValues) => getInvoiceRules(nipPrefix).validation(nipNumber), {
    path: ['nipNumber'],
    when: () => true,
    error: () => t('cartSummary:NIPNumberInput.errorMessage.invalid'),
  }),
  z.refine(({ nipPrefix, postCode }: InvoiceValues) => getInvoiceRules(nipPrefix).postalCodeRegexp.test(postCode), {
    path: ['postCode'],
    when: () => true,
    error: () => t('cartSummary:postalCodeInput.errorMessage.format'),
  }),
);
