import { observable } from 'mobx';
import type { VariantJson } from '@/common/offer/Variant';
import { AutoCreationConfig } from '@/stores/smart/AutoCreationConfig';
import type { AutoCreationPropositionJson } from '@/stores/smart/AutoCreationProposition';
import type { CreationPhoto } from '@/stores/smart/picking/CreationPhoto';
import { KeptPropositions } from '@/stores/smart/KeptPropositions';
import { PropositionMaker } from '@/stores/smart/PropositionMaker';
import { median, row } from './support/measure';

const price = { value: 10, currency: 'PLN' };
const variant = {
  id: 1,
  name: 'Book 20x20',
  descriptionFields: [],
  image: null,
  pricesList: [],
  price,
  strikePrice: null,
  tarnwellProductId: '1141',
  productGroup: 'photobook',
} as unknown as VariantJson;

const configs = [1, 2, 3, 4].map(
  (id) =>
    new AutoCreationConfig({
      id,
      name: 'days',
      displayName: 'A day',
      thumbnailUrl: 'book.png',
      variant,
      product: { name: 'Photobook' },
      recommendationConditions: {
        dateTimeType: 'time_interval',
        dateMaxTimeIntervalBetweenImages: 600,
        dateStart: '',
        dateEnd: '',
        locationMaxDistanceBetweenImages: 1,
        minScoringValue: 0.5,
        projectMinImageCount: 20,
        projectMaxImageCount: 40,
        imagesCountRatio: 10,
        centerfoldImagesCountRatio: 2,
      },
    }),
);

const minute = 60_000;

/** Days with forty photos each, in the order of a library whose newest photo comes first. */
const createPhotos = (count: number): CreationPhoto[] =>
  Array.from({ length: count }, (_, index) => ({
    id: `${index}/L0/001`,
    uri: `photo:${index}`,
    creationTime: (Math.floor(index / 40) * 1440 + (index % 40) * 7) * minute,
    analysis: { score: (index * 0.37) % 1, utility: false },
  })).reverse();

function measurePass(photos: CreationPhoto[]): Promise<number> {
  const owner = { photoStore: { isPhotoSelectable: () => true } } as never;
  const maker = new PropositionMaker(owner, (proposition) => proposition);
  return median(() => maker.baseAutoCreation(photos, configs[0]!, null));
}

row('Make propositions of 20,000 photos, a day each', async () => {
  const photos = createPhotos(20_000);
  return {
    figure: await measurePass(photos),
    comparedWith: 'sorting them by time',
    reference: await median(() => [...photos].sort((first, second) => first.creationTime - second.creationTime)),
    limit: 4,
  };
});

row('The same with ten times the photos', async () => ({
  figure: await measurePass(createPhotos(20_000)),
  comparedWith: '2,000 photos',
  reference: await measurePass(createPhotos(2000)),
  limit: 15,
}));

/** 136 propositions with 5,280 photos in all. */
const stored: AutoCreationPropositionJson[] = Array.from({ length: 136 }, (_, index) => ({
  id: `proposition-${index}`,
  configId: (index % 4) + 1,
  name: 'A day',
  thumbnailUrl: 'book.png',
  ratio: 1,
  used: false,
  imageSlots: [],
  product: { name: 'Photobook' },
  variant,
  photos: Array.from({ length: index < 112 ? 39 : 38 }, (_photo, place) => ({
    id: `${index * 40 + place}/L0/001`,
    isSelected: place % 2 === 0,
    isDuplicated: false,
    isUtility: false,
    score: 0.5,
    time: place * minute,
  })),
}));

function openKept() {
  let text = JSON.stringify(stored);
  const storage = {
    getAutoCreationPropositions: () => JSON.parse(text),
    updateAutoCreationPropositions: (list: unknown) => void (text = JSON.stringify(list)),
  };
  const syncedPhotos = observable.map(
    stored.flatMap(({ photos }) => photos.map(({ id }) => [id, true] as const)),
    { deep: false },
  );
  const kept = new KeptPropositions({
    autoCreationConfigs: configs,
    rootStore: {
      services: { storage: storage as never },
      photoStore: { sync: { isOnDevice: (id) => syncedPhotos.has(id) } },
    },
  });
  kept.load();
  return kept;
}

row('Build 136 stored propositions at the start', async () => {
  const kept = openKept();
  const text = JSON.stringify(stored);
  return {
    figure: await median(() => kept.load()),
    comparedWith: 'JSON.parse',
    reference: await median(() => JSON.parse(text)),
    limit: 4,
  };
});

row('Store 136 propositions after a change', async () => {
  const kept = openKept();
  const text = JSON.stringify(stored);
  return {
    figure: await median(() => kept.write()),
    comparedWith: 'JSON.parse and JSON.stringify',
    reference: await median(() => JSON.stringify(JSON.parse(text))),
    limit: 2,
  };
});
