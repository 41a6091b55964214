import { OfferProductGroup } from '@/common/OfferProductGroup';

/** What the editor has to know of a variant that it opens. */
export interface SampleProduct {
  readonly name: string;
  readonly tarnwellFamilyId: string;
  readonly tarnwellProductId: string;
  readonly productGroup: OfferProductGroup;
}

const { PHOTOBOOK, TAB_PHOTOBOOK, ACCORDION, CALENDAR, PRINTS, OTHER } = OfferProductGroup;

const sample = (
  name: string,
  tarnwellFamilyId: string,
  tarnwellProductId: string,
  productGroup: OfferProductGroup,
): SampleProduct => ({ name, tarnwellFamilyId, tarnwellProductId, productGroup });

/** One of each line that the local back end's editor knows. */
export const sampleProducts: readonly SampleProduct[] = [
  sample('Photobook', '115', '1145', PHOTOBOOK),
  sample('Smart photobook', '114', '1141', PHOTOBOOK),
  sample('Yearbook', '116', '1161', PHOTOBOOK),
  sample('Tab photobook', '14', '770', TAB_PHOTOBOOK),
  sample('Accordion', '75', '751', ACCORDION),
  sample('Wall calendar', '78', '781', CALENDAR),
  sample('Desk calendar', '79', '791', CALENDAR),
  sample('Planner', '80', '801', CALENDAR),
  sample('Year on one sheet', '81', '811', CALENDAR),
  sample('Prints', '15', '151', PRINTS),
  sample('Retro prints', '16', '161', PRINTS),
  sample('Cards', '17', '171', PRINTS),
  sample('Canvas', '147', '1471', OTHER),
  sample('Mug', '41', '411', OTHER),
];
