/*
 * Holds the fixed part of a sample proposition, with a complete variant and pictures from the
 * configured storage. addSampleProposition copies it and adds the id and the photos.
 */
import type { VariantJson } from '@/common/offer/Variant';
import { Env } from '@/services/config/Env';
import type { AutoCreationPropositionJson } from '@/stores/smart/AutoCreationProposition';

/**
 * Built when the module loads, so Env must be ready by then.
 */
const pictureAt = (id: number): string => `${Env.STORAGE_URL}/tools/media/${id}/show`;

/**
 * The copy made for each sample is shallow: all samples share this object, and a change to it
 * through one would show in the others.
 */
const variant: VariantJson = {
  id: 770,
  name: 'A4 Poziom',
  label: null,
  descriptionFields: [],
  image: { src: pictureAt(87439), timestamp: { value: '2025-04-07 11:55:03' } },
  pricesList: [],
  price: { value: 39.65, currency: 'PLN' },
  strikePrice: { value: 61, currency: 'PLN' },
  tarnwellFamilyId: '14',
  tarnwellProductId: '770',
  versionConstraint: '2.44',
  variantCompositionLabel: null,
  virtualProductHash: '5f0c3e9a7b1d48260e94c7d2ab83f615',
  productGroup: 'fotoksiazka-basic',
  isExpressDeliveryVariant: false,
};

/** What testers add by hand. Its id and its photos are new each time. */
export const SAMPLE_AUTO_CREATION_PROPOSITION = {
  product: { name: 'Kalendarz ścienny' },
  variant,
  name: 'Sandomierz - Wakacje 2025',
  ratio: 1,
  imageSlots: [{ x: 0.64016666666667, y: 0.24832214765101, width: 0.25, height: 0.50335570469799, rotation: 0 }],
  thumbnailUrl: pictureAt(100567),
  used: false,
  configId: 1,
} satisfies Omit<AutoCreationPropositionJson, 'id' | 'photos'>;
