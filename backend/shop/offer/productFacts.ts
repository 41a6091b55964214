import type { ProductKey, ShopTexts } from '../texts/types';

/** What a product's page says of it: names and values. */
export const productFacts = (words: ShopTexts['words']): Record<ProductKey, [name: string, value: string][]> => ({
  classic: [
    [words.cover, words.hard],
    [words.pages, '20–60'],
    [words.paper, `${words.silk}, 200 g/m²`],
  ],
  linen: [
    [words.cover, words.linen],
    [words.pages, '20–40'],
    [words.paper, `${words.silk}, 250 g/m²`],
  ],
  quick: [
    [words.cover, words.soft],
    [words.pages, '20–60'],
    [words.paper, `${words.matte}, 170 g/m²`],
  ],
  accordion: [
    [words.cover, words.hard],
    [words.pages, '10'],
    [words.paper, `${words.matte}, 300 g/m²`],
  ],
  wallCalendar: [
    [words.paper, `${words.silk}, 250 g/m²`],
    [words.pages, '13'],
  ],
  deskCalendar: [
    [words.paper, `${words.silk}, 250 g/m²`],
    [words.pages, '13'],
  ],
  prints: [[words.paper, words.glossy]],
  canvas: [[words.material, words.cotton]],
  poster: [[words.paper, `${words.matte}, 230 g/m²`]],
  yearbook: [
    [words.cover, words.hard],
    [words.pages, '40–100'],
    [words.paper, `${words.silk}, 170 g/m²`],
  ],
  planner: [
    [words.paper, `${words.matte}, 170 g/m²`],
    [words.pages, '12'],
  ],
  yearSheet: [[words.paper, `${words.matte}, 230 g/m²`]],
  retro: [[words.paper, words.silk]],
  card: [[words.paper, `${words.matte}, 300 g/m²`]],
  mug: [[words.material, words.ceramic]],
});
