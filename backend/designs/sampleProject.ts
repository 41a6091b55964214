import { familyDocument, productDocument } from './familyDocuments';
import { type AttributeKey, families, hasAttribute } from './families';
import { emptySave, projectDocument, projectParams } from './projectDocuments';
import type { DocumentContext, Json, Tagged } from './tagged';
import { themeDesign } from './themes';

/** One family and product for each product group. */
const samples = {
  photobook: ['115', '1145'],
  smartPhotobook: ['114', '1141'],
  yearbook: ['116', '1161'],
  tabPhotobook: ['14', '770'],
  accordion: ['75', '751'],
  calendar: ['78', '781'],
  deskCalendar: ['79', '791'],
  planner: ['80', '801'],
  yearSheet: ['81', '811'],
  prints: ['15', '151'],
  cards: ['17', '171'],
  canvas: ['147', '1471'],
  mug: ['41', '411'],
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
export function sampleProject(group: SampleGroup, theme = 'porto', format?: string): SampleProject {
  const [familyId, usualFormat] = samples[group];
  const productId = format ?? usualFormat;
  const family = families.find(({ id }) => id === familyId)!;
  const chosen: Record<AttributeKey, string> = {
    format: productId,
    theme,
    starting_month: '2027-01-01T12:00:00.000Z',
    crop_type: 'photo_fill_to_print',
    orientation: 'landscape',
    border: 'natural',
    paper: 'smooth',
  };
  const attributeValues = Object.fromEntries(
    Object.entries(chosen).filter(([key]) => hasAttribute(family, key as AttributeKey)),
  );
  const params = projectParams(family, attributeValues, context);
  const record = {
    id: `sample-${group}`,
    createdAt: context.today.toISOString(),
    thumbnailUrl: '',
    save: emptySave,
    product: null,
    params: [params],
  };
  // Also where the theme can't be chosen.
  const { coverTheme, blockTheme, theme: wholeTheme } = projectParams(family, { ...attributeValues, theme }, context);
  return {
    product: productDocument(family, productId, group),
    productFamily: familyDocument(family, context),
    project: projectDocument(family, record, context),
    designs: [coverTheme, blockTheme, wholeTheme].flatMap((part) => designAt(part) ?? []),
  };
}

function designAt(theme: Json | undefined): Tagged | undefined {
  const [, kind = '', name = ''] = /\/([^/]+)\/([^/]+)\.json$/.exec((theme as Tagged | null)?.jsonUrl as string) ?? [];
  return themeDesign(kind, name);
}
