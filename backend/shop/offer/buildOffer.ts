import type { ShopRegion } from '../regions';
import { shopTexts } from '../texts/shopTexts';
import type { ProductKey } from '../texts/types';
import { film } from '../../video/videoRoutes';
import {
  type CatalogueCategory,
  type CatalogueProduct,
  catalogue,
  type Format,
  isPrint,
  virtualProductHash,
} from './catalogue';
import { money } from './money';
import { productAttributes } from './productAttributes';
import { productFacts } from './productFacts';
import type { Campaign, Category, DescriptionField, Image, Offer, OfferReference, Product, Variant } from './types';

export const promoCode = 'SUNNY20';
const summerCampaign = 1;
const labelColors = { bestseller: '#C8553D', novelty: '#2F7D6B' };

/** The whole offer in the language and currency of a region; pictures lie under `origin`. */
export function buildOffer(region: ShopRegion, origin: string): Offer {
  const texts = shopTexts[region.language];
  const { words } = texts;
  const price = (zloty: number) => money(zloty, region.currency);
  const image = (name: string): Image => ({
    src: `${origin}/pictures/${name}.webp`,
    timestamp: { value: '2026-06-01 10:00:00' },
  });

  const video: Image = { src: `${origin}/vimeo/${film.id}`, timestamp: null };

  const facts = productFacts(words);
  const fieldsOf = (key: ProductKey): DescriptionField[] =>
    facts[key].map(([name, value]) => ({
      name: `${name}:`,
      // Some lists show it alone.
      value: value.charAt(0).toUpperCase() + value.slice(1),
      icon: null,
      image: null,
    }));

  /** Books cost by their pages, prints by their number. */
  const stepText = (product: CatalogueProduct, steps: [number, number][], index: number) => {
    const from = steps[index]?.[0] ?? 0;
    if (!isPrint(product)) return `${words.pages}: ${from}`;
    const next = steps[index + 1]?.[0];
    return `${next ? `${from}–${next - 1}` : `${from}+`}${words.pieces}`;
  };

  const variant = (product: CatalogueProduct, format: Format): Variant => {
    const discount = format.strikePrice ? format.strikePrice / format.price : null;
    return {
      id: format.id,
      name: format.name,
      price: price(format.price),
      label: format.label ? { color: labelColors[format.label], text: words[format.label] } : null,
      descriptionFields: fieldsOf(product.key),
      image: image(`format-${format.id}`),
      pricesList: (format.prices ?? []).map(([, amount], index, steps) => ({
        text: stepText(product, steps, index),
        price: price(amount),
        strikePrice: discount ? price(Math.round(amount * discount)) : null,
      })),
      strikePrice: format.strikePrice ? price(format.strikePrice) : null,
      tarnwellFamilyId: product.editorFamily,
      tarnwellProductId: format.editorProduct,
      versionConstraint: '',
      variantCompositionLabel: null,
      virtualProductHash: virtualProductHash(format),
      productGroup: product.slug,
      isExpressDeliveryVariant: product.hasExpress,
    };
  };

  const lowest = ({ formats }: CatalogueProduct) =>
    price(
      Math.min(...formats.flatMap((format) => [format.price, ...(format.prices ?? []).map(([, amount]) => amount)])),
    );

  const product = (item: CatalogueProduct): Product => {
    const { name, short, about } = texts.products[item.key];
    const lines = fieldsOf(item.key).map((field) => `${field.name} ${field.value}`);
    const pictures = [1, 2].map((number) => image(`${item.key}-${number}`));
    return {
      id: item.id,
      name,
      description: `${about}<p>${lines.join('<br>')}</p>`,
      descriptionFields: fieldsOf(item.key),
      introduction: short,
      introductionImage: image(`${item.key}-1`),
      introductionImages: pictures,
      images: item.key === 'classic' ? [pictures[0]!, video, pictures[1]!] : pictures,
      priceLabel: words.from,
      minimalPrice: lowest(item),
      productAttributes: productAttributes(item, texts, image, promoCode),
      variantSelectionLabel: words.chooseFormat,
      variants: item.formats.map((format) => variant(item, format)),
      badge: item.isNew ? image('badge-new') : null,
      group: item.slug,
    };
  };

  const category = ({ id, key, color, tile, products }: CatalogueCategory): Category => ({
    id,
    name: texts.categories[key].name,
    description: texts.categories[key].about,
    themeColor: color,
    image: image(`tile-${key}-${region.language}`),
    gridItem: { ...tile, image: image(`tile-${key}-${region.language}`) },
    products: products.map(product),
  });

  const campaignProduct = (item: CatalogueProduct, offerReference: OfferReference): Campaign['products'][number] => ({
    name: texts.products[item.key].name,
    description: texts.products[item.key].short,
    images: [image(`${item.key}-1`)],
    minimalPrice: lowest(item),
    offerReference,
  });
  const [books] = catalogue;
  const [classic, linen] = books!.products;
  const quick = catalogue.find(({ key }) => key === 'tabBook')!.products[0]!;
  const campaign: Campaign = {
    id: summerCampaign,
    header: texts.campaign.title,
    description: texts.campaign.about,
    themeColor: '#F2D3C2',
    image: image('campaign-summer'),
    products: [
      campaignProduct(classic!, { id: classic!.id, offerTarget: 'QvmProductData' }),
      campaignProduct(quick, { id: quick.formats[0]!.id, offerTarget: 'QvmVariantData' }),
      campaignProduct(linen!, { id: books!.id, offerTarget: 'QvmCategoryData' }),
    ],
  };

  const banner = (key: string, offerReference: OfferReference) => ({
    image: image(`banner-${key}-${region.language}`),
    offerReference,
  });
  return {
    categories: catalogue.map(category),
    campaigns: [campaign],
    banners: [
      banner('summer', { id: summerCampaign, offerTarget: 'QvmCampaignData' }),
      banner('canvas', { id: 6, offerTarget: 'QvmCategoryData' }),
      banner('prints', { id: 51, offerTarget: 'QvmProductData' }),
      banner('calendar', { id: 412, offerTarget: 'QvmVariantData' }),
    ],
  };
}
