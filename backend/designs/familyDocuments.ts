import { startingMonthAttribute } from './calendarContent';
import type { Family } from './families';
import { type DocumentContext, type Json, type Tagged, tagged } from './tagged';
import { themes } from './themes';

const picture = (value: string) => tagged('AdditionalFieldData', { id: 'mobileThumb', value, type: 2 });
const text = (id: string, value: string) => tagged('AdditionalFieldData', { id, value, type: 0 });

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

/** Creating a project names a family but no product, so the format of the product is an attribute too. */
function attributes(family: Family, context: DocumentContext): Tagged[] {
  const { designs, formats, productType } = family;
  const isBook = designs !== null && 'cover' in designs;
  const part = (name: string) => (isBook ? [`cover${name}`, `block${name}`] : [name.toLowerCase()]);
  const formatValues = Object.entries(formats).map(([id, [width, height]]) => ({
    id,
    name: `${width / 10} × ${height / 10} cm`,
  }));
  const thumb = (name: string) => picture(`${context.origin}/pictures/${name}.webp`);
  const all = [attribute('format', formatValues, part('Workspace'))];
  if (productType === 'photobook' || productType === 'calendar') {
    const values = themes.map(({ id, name }) => ({ id, name, fields: [thumb(`theme-${id}`)] }));
    all.push(attribute('theme', values, part('Theme')));
  }
  if (productType === 'calendar') all.push(startingMonthAttribute(context));
  if (productType === 'prints') {
    const white = [text('bg_color', '#ffffff'), text('frame_color', '#ffffff'), text('frame_width', '5')];
    const values = ['photo_fill_to_print', 'photo_fill_with_frame', 'photo_fit_to_print'].map((id, index) => ({
      id,
      name: ['100%', '□', '▭'][index]!,
      fields: [thumb(`crop-${index + 1}`), ...white],
    }));
    all.push(attribute('crop_type', values, []));
  }
  return all;
}

const chooser = (attributeId: string, templateName: string, title: string, props: { [key: string]: Json } = {}) =>
  tagged('TemplatedStepComponentData', {
    name: '',
    attributeId,
    placementHook: 'default',
    templateName,
    props: {
      title,
      ...props,
    },
    goToNextStepOnChange: false,
    blockNextStep: false,
  });

/** What people choose before the design starts, then the editor itself. */
function steps({ productType }: Family, title: (key: 'theme' | 'month') => string): Tagged[] {
  const blank = (id: string, name: string, components: Tagged[]) =>
    tagged('BlankStepData', { id, displayName: name, showInfoAboutLeavingProject: false, components });
  const editor = (type: string, components: Tagged[] = []) =>
    tagged(type, { id: 'editor', displayName: '', showInfoAboutLeavingProject: true, components });
  const theme = chooser('theme', 'yolMobileThemeSelector', title('theme'));
  switch (productType) {
    case 'photobook':
      return [blank('look', title('theme'), [theme]), editor('AdvancedEditorStepData')];
    case 'calendar': {
      const month = chooser('starting_month', 'yolMobileStartingMonthSelector', title('month'), {
        showOnlyNearestXValues: 12,
      });
      return [blank('look', title('theme'), [theme, month]), editor('AdvancedEditorStepData')];
    }
    case 'prints':
      return [editor('PrintsEditorStepData', [chooser('crop_type', 'yolMobileSlideAttributeSelector', '')])];
    case 'canvas':
      return [editor('SimpleEditorStepData')];
  }
}

const titles: Record<string, { theme: string; month: string }> = {
  pl: { theme: 'Wybierz motyw', month: 'Pierwszy miesiąc' },
  de: { theme: 'Stil wählen', month: 'Erster Monat' },
  it: { theme: 'Scegli uno stile', month: 'Primo mese' },
  fr: { theme: 'Choisissez un style', month: 'Premier mois' },
  en: { theme: 'Choose a look', month: 'First month' },
  es: { theme: 'Elige un estilo', month: 'Primer mes' },
  cs: { theme: 'Vyberte vzhled', month: 'První měsíc' },
};

export function familyDocument(family: Family, context: DocumentContext): Tagged {
  const title = (key: 'theme' | 'month') => (titles[context.language] ?? titles.en!)[key];
  return tagged('ProductFamily', {
    id: family.id,
    productType: family.productType,
    dpi: 300,
    pagesPerSlide: family.productType === 'photobook' ? 2 : 1,
    groupSlidesByPagesMultiplier: false,
    rescalePhotosBeforeUpload: false,
    safeAreaStyle: null,
    photoMaxSizeMpix: 65,
    photoMaxSizeMB: 65,
    photoLongEdgeMax: 16500,
    thumbs: [150, 600].map((side) => tagged('Size', { width: side, height: side })),
    attributes: attributes(family, context),
    module: tagged('ModuleData', {
      id: family.id,
      name: family.productType,
      extraParams: {},
      steps: steps(family, title),
    }),
  });
}

/** `name` is what the shop calls the product. */
export function productDocument(family: Family, productId: string, name: string): Tagged {
  return tagged('ProductData', {
    id: productId,
    displayName: name,
    productFamilyId: family.id,
    attributeValues: { format: productId },
    additionalFields: [text('mobile_smart', String(family.isSmart ?? false))],
  });
}
