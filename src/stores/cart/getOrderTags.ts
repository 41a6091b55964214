/*
 * Builds the list of short translated texts for one order: its custom text first, then tags chosen
 * by product group, with those that do not apply left out.
 */
import { OfferProductGroup } from '@/common/OfferProductGroup';
import { t } from '@/i18n/t';
import type { DescriptionComponents } from './DescriptionComponents';

interface DescribedOrder {
  readonly productGroup: OfferProductGroup;
  readonly quantity: number;
  readonly descriptionComponents: DescriptionComponents;
}

/** Short facts about an order, in the words of its product. */
export function getOrderTags({ productGroup, quantity, descriptionComponents }: DescribedOrder): string[] {
  const { customText, paperTypeName } = descriptionComponents;
  // Missing pages count as 0, and a text that is no number gives NaN; both fail the checks below,
  // so no page or month tag appears.
  const pages = Number(descriptionComponents.pages ?? 0);
  const copies = quantity > 0 && t('cart:quantityTag.text', { quantity });
  const tagsOf = (): (string | false)[] => {
    switch (productGroup) {
      case OfferProductGroup.PRINTS:
        return [
          quantity > 0 && t('cart:photosCountTag.text', { count: quantity }),
          Boolean(paperTypeName) && t('cart:paperTypeTag.text', { type: paperTypeName! }),
        ];
      case OfferProductGroup.CALENDAR: {
        // The cover is no month.
        const months = pages - 1;
        // A calendar of 13 pages gets a tag for 12 months; with one page or none the tag is
        // dropped.
        return [months > 0 && t('cart:monthsCountTag.text', { count: months }), copies];
      }
      case OfferProductGroup.PHOTOBOOK:
        return [copies, pages > 0 && t('cart:pagesCountTag.text', { count: pages })];
      default:
        return [copies];
    }
  };
  // Drops the false entries as well as a missing or empty custom text, and keeps the order of the
  // rest.
  return [customText, ...tagsOf()].filter((tag): tag is string => Boolean(tag));
}
