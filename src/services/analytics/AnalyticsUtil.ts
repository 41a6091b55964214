import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';

const tagsByWord: readonly (readonly [words: RegExp, tag: AnalyticsEventTag])[] = [
  [/editor/, AnalyticsEventTag.EDITOR],
  [/cart/, AnalyticsEventTag.CART],
  [/home|campaign|category|product-card|variants/, AnalyticsEventTag.OFFER],
];

export const AnalyticsUtil = {
  getTagsForNavigation(route: string): AnalyticsEventTag[] {
    const found = tagsByWord.find(([words]) => words.test(route));
    return found ? [found[1]] : [];
  },
};
