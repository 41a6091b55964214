import type { OfferProductGroup } from '@/common/OfferProductGroup';

/** What the editor has to know of a variant that it opens. */
export interface SampleProduct {
  readonly name: string;
  readonly tarnwellFamilyId: string;
  readonly tarnwellProductId: string;
  readonly productGroup: OfferProductGroup;
  readonly theme: 'porto' | 'sahara' | 'nordlys';
  /** Shows one page with everything that can stand on a page. */
  readonly hasEveryComponent?: boolean;
}

const sample = (
  name: string,
  tarnwellFamilyId: string,
  tarnwellProductId: string,
  productGroup: OfferProductGroup,
  theme: SampleProduct['theme'] = 'porto',
): SampleProduct => ({ name, tarnwellFamilyId, tarnwellProductId, productGroup, theme });

/** One of each line that the local back end's editor knows. */
export const sampleProducts: readonly SampleProduct[] = [
  { ...sample('Every component', '41', '411', 'other', 'sahara'), hasEveryComponent: true },
  sample('Photobook', '115', '1145', 'photobook'),
  sample('Smart photobook', '114', '1141', 'photobook', 'sahara'),
  sample('Yearbook', '116', '1161', 'photobook', 'nordlys'),
  sample('Tab photobook', '14', '770', 'tabPhotobook'),
  sample('Accordion', '75', '751', 'accordion', 'nordlys'),
  sample('Wall calendar', '78', '781', 'calendar'),
  sample('Desk calendar', '79', '791', 'calendar', 'sahara'),
  sample('Planner', '80', '801', 'calendar', 'nordlys'),
  sample('Year on one sheet', '81', '811', 'calendar'),
  sample('Prints', '15', '151', 'prints'),
  sample('Retro prints', '16', '161', 'prints'),
  sample('Cards', '17', '171', 'prints', 'nordlys'),
  sample('Canvas', '147', '1471', 'other'),
  sample('Mug', '41', '411', 'other', 'nordlys'),
];
