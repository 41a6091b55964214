import { startingMonthAttribute } from './calendarContent';
import { type AttributeKey, type Family, hasAttribute } from './families';
import { type DocumentContext, type Tagged, tagged } from './tagged';
import { designTexts, type ValueKey } from './texts';
import { themes } from './themes';

const field = (id: string, value: string, type = 0) => tagged('AdditionalFieldData', { id, value, type });

interface Value {
  id: string;
  name: string;
  fields?: Tagged[];
}

/** `alters` names the parts of a project that the choice decides. */
const attribute = (id: string, values: Value[], alters: string[]): Tagged =>
  tagged('BaseAttribute', {
    id,
    defaultValueId: values[0]?.id ?? '',
    additionalFields: [],
    alters: tagged('AltersData', Object.fromEntries(alters.map((part) => [part, true]))),
    values: values.map(({ id: valueId, name, fields = [] }) =>
      tagged('BaseValue', { id: valueId, displayName: name, additionalFields: fields }),
    ),
  });

/** A picture of the theme; the editor's tiles show a small drawing in one colour instead. */
function themePicture({ designs, inEditor = [] }: Family, themeId: string): string {
  if (inEditor.includes('theme')) return `icon-${themeId}`;
  return `theme-${designs && 'whole' in designs ? designs.whole : 'book'}-${themeId}`;
}

/** Only the shorter ones of two planners come on thick paper. */
const cottonProducts = '802, 803';

const builders: Record<AttributeKey, (family: Family, context: DocumentContext) => Tagged> = {
  /** Creating a project names a family but no product, so the format of the product is an attribute too. */
  format: (family, context) => {
    // Whole ones, as on the product's page and in the cart.
    const centimetres = (length: number) => Math.round(length / 10);
    const values = Object.entries(family.formats).map(([id, [width, height]]) => ({
      id,
      name: family.formatNames?.[id] ?? `${centimetres(width)} × ${centimetres(height)} cm`,
      fields: thumb(`icon-${width > height ? 'landscape' : width < height ? 'portrait' : 'square'}`, context),
    }));
    return attribute('format', values, partsOf(family, 'Workspace'));
  },
  theme: (family, context) => {
    const values = themes.map(({ id, name }) => ({
      id,
      name,
      fields: thumb(themePicture(family, id), context),
    }));
    return attribute('theme', values, partsOf(family, 'Theme'));
  },
  starting_month: (_family, context) => startingMonthAttribute(context),
  crop_type: ({ cropTypes = [] }, context) => {
    const white = [field('bg_color', '#ffffff'), field('frame_color', '#ffffff'), field('frame_width', '5')];
    return choices('crop_type', 'crop', cropTypes, [], context, () => white);
  },
  orientation: (_family, context) => choices('orientation', 'icon', ['landscape', 'portrait'], ['workspace'], context),
  border: (_family, context) =>
    choices('border', 'icon', ['natural', 'mirror', 'solidColor'], ['designVariant'], context, (id) =>
      id === 'solidColor' ? [field('color', '#ffffff')] : [],
    ),
  paper: (_family, context) =>
    choices('paper', 'paper', ['smooth', 'recycled', 'cotton'], [], context, (id) =>
      id === 'cotton' ? [field('availableProductID', cottonProducts)] : [],
    ),
};

const thumb = (name: string, { origin }: DocumentContext) => [
  field('mobileThumb', `${origin}/pictures/${name}.webp`, 2),
];

const choices = (
  id: string,
  pictures: string,
  values: ValueKey[],
  alters: string[],
  context: DocumentContext,
  more: (id: string) => Tagged[] = () => [],
) => {
  const names = designTexts(context.language).values;
  const all = values.map((value) => ({
    id: value,
    name: names[value],
    fields: [...thumb(`${pictures}-${value}`, context), ...more(value)],
  }));
  return attribute(id, all, alters);
};

/** Books have a cover and a block of pages, everything else is one whole. */
function partsOf({ designs }: Family, part: 'Workspace' | 'Theme'): string[] {
  return designs && 'cover' in designs ? [`cover${part}`, `block${part}`] : [part.toLowerCase()];
}

const keys = Object.keys(builders) as AttributeKey[];

export const familyAttributes = (family: Family, context: DocumentContext): Tagged[] =>
  keys.filter((key) => hasAttribute(family, key)).map((key) => builders[key](family, context));
