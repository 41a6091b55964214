import { familyDocument, productDocument } from './familyDocuments';
import { families } from './families';
import { emptySave, projectDocument, projectParams } from './projectDocuments';
import type { DocumentContext, Tagged } from './tagged';
import { themeDesign } from './themes';

/** One family and product for each product group. */
const samples = {
  photobook: ['114', '1141'],
  tabPhotobook: ['14', '770'],
  accordion: ['75', '751'],
  calendar: ['78', '781'],
  deskCalendar: ['79', '791'],
  prints: ['15', '151'],
  canvas: ['147', '1471'],
} as const;
export type SampleGroup = keyof typeof samples;
export const sampleGroups = Object.keys(samples) as SampleGroup[];

interface SampleProject {
  product: Tagged;
  productFamily: Tagged;
  project: Tagged;
  /** The designs of the project's themes: cover and block of a book, one for the others, none for prints. */
  designs: Tagged[];
}

const context: DocumentContext = {
  origin: 'http://localhost:4310',
  language: 'en',
  today: new Date('2026-06-15T12:00:00Z'),
};

/** The documents of a new project as the editor's back end answers them, for tests and measurements. */
export function sampleProject(group: SampleGroup, theme = 'porto'): SampleProject {
  const [familyId, productId] = samples[group];
  const family = families.find(({ id }) => id === familyId)!;
  const attributeValues = {
    format: productId,
    ...(['photobook', 'calendar'].includes(family.productType) && { theme }),
    ...(family.productType === 'calendar' && { starting_month: '2027-01-01T12:00:00.000Z' }),
    ...(family.productType === 'prints' && { crop_type: 'photo_fill_to_print' }),
  };
  const record = {
    id: `sample-${group}`,
    createdAt: context.today.toISOString(),
    thumbnailUrl: '',
    save: emptySave,
    product: null,
  };
  return {
    product: productDocument(family, productId, group),
    productFamily: familyDocument(family, context),
    project: projectDocument(family, { ...record, params: [projectParams(family, attributeValues, context)] }),
    designs: Object.values(family.designs ?? {}).map((kind) => themeDesign(kind, theme)!),
  };
}
