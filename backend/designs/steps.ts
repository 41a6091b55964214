import type { AttributeKey, Family } from './families';
import { type Json, type Tagged, tagged } from './tagged';
import { designTexts } from './texts';

const templates: Partial<Record<AttributeKey, string>> = {
  theme: 'yolMobileThemeSelector',
  starting_month: 'yolMobileStartingMonthSelector',
};
const templateProps: Partial<Record<AttributeKey, { [key: string]: Json }>> = {
  starting_month: { showOnlyNearestXValues: 12 },
  paper: { restrictAttributeOptionsToAvailableProductID: true },
};

const editors: Record<Family['productType'], string> = {
  photobook: 'AdvancedEditorStepData',
  calendar: 'AdvancedEditorStepData',
  prints: 'PrintsEditorStepData',
  canvas: 'SimpleEditorStepData',
  'simple product': 'SimpleEditorStepData',
};

/** What people choose before the design starts, then the editor itself. */
export function familySteps({ productType, setUp = [], inEditor = [] }: Family, language: string): Tagged[] {
  const texts = designTexts(language);
  const titles: Record<AttributeKey, string> = {
    format: texts.size,
    theme: texts.theme,
    starting_month: texts.month,
    crop_type: '',
    orientation: texts.orientation,
    border: texts.edges,
    paper: texts.paper,
  };
  const place = (attributeId: AttributeKey) => ({ attributeId, placementHook: 'default' });
  const chooser = (key: AttributeKey, templateName: string, isAlone = false) =>
    tagged('TemplatedStepComponentData', {
      name: '',
      ...place(key),
      templateName,
      // Alone on its step it would repeat the name of that.
      props: { ...(!isAlone && { title: titles[key] }), ...templateProps[key] },
      goToNextStepOnChange: false,
      blockNextStep: false,
    });
  /** Prints are changed one by one in a sheet, other products as a whole with tiles below the page. */
  const inEditorChooser = (key: AttributeKey) =>
    productType === 'prints'
      ? chooser(key, 'yolMobileSlideAttributeSelector')
      : tagged('SelectorTiledListMediumStepComponentData', {
          name: titles[key],
          ...place(key),
          goToNextStepOnChange: false,
          blockNextStep: false,
          size: 'medium',
        });
  const blank = setUp.map((keys, index) =>
    tagged('BlankStepData', {
      id: `set-up-${index + 1}`,
      displayName: keys.length > 1 ? texts.calendar : titles[keys[0]!],
      showInfoAboutLeavingProject: false,
      components: keys.map((key) => chooser(key, templates[key] ?? 'yolMobileSelector', keys.length === 1)),
    }),
  );
  const editor = tagged(editors[productType], {
    id: 'editor',
    displayName: '',
    showInfoAboutLeavingProject: true,
    components: inEditor.map(inEditorChooser),
  });
  return [...blank, editor];
}
