import { expect, test } from 'vitest';
import type { AFDataObject } from '@/engine/base/AFDataObject';
import { AdditionalFieldData } from './AdditionalFieldData';
import { AdvancedEditorStepData } from './AdvancedEditorStepData';
import { BaseAttribute } from './BaseAttribute';
import { BaseValue } from './BaseValue';
import { BlankStepData } from './BlankStepData';
import { ExtendedProductData } from './ExtendedProductData';
import { PrintsEditorStepData } from './PrintsEditorStepData';
import { ProductFamily } from './ProductFamily';
import { SelectorComboboxImageAndTextStepComponentData } from './SelectorComboboxImageAndTextStepComponentData';
import { SelectorComboboxTextStepComponentData } from './SelectorComboboxTextStepComponentData';
import { SelectorTiledListBigStepComponentData } from './SelectorTiledListBigStepComponentData';
import { SelectorTiledListMediumStepComponentData } from './SelectorTiledListMediumStepComponentData';
import { SimpleEditorStepData } from './SimpleEditorStepData';
import { TemplatedStepComponentData } from './TemplatedStepComponentData';

// Stored documents hold exactly these texts: a change here is a change of the file format.
const ALTERS =
  '{"__type":"AltersData","theme":false,"coverTheme":false,"blockTheme":false,"workspace":false,"blockWorkspace":false,' +
  '"coverWorkspace":false,"skin":false,"blockSkin":false,"coverSkin":false,"pagesSettings":false,"designVariant":false}';

const EDITOR_STEP = '"id":"editor","displayName":"Design","components":[],"showInfoAboutLeavingProject":false';

const SELECTOR =
  '"name":"","attributeId":"","placementHook":"default","goToNextStepOnChange":true,"blockNextStep":true';

test.each<[AFDataObject, string]>([
  [new AdditionalFieldData(), '{"__type":"AdditionalFieldData","id":"","value":"","type":0}'],
  [
    new BaseAttribute(),
    `{"__type":"BaseAttribute","id":"","defaultValueId":"","values":[],"additionalFields":[],"alters":${ALTERS}}`,
  ],
  [new BaseValue(), '{"__type":"BaseValue","id":"","displayName":"","additionalFields":[]}'],
  [
    new ProductFamily(),
    '{"__type":"ProductFamily","id":"","attributes":[],' +
      '"module":{"__type":"ModuleData","id":"","name":"","extraParams":{},"steps":[]},"dpi":0,"thumbs":[],' +
      '"productType":"photobook","pagesPerSlide":1,"rescalePhotosBeforeUpload":false,' +
      '"groupSlidesByPagesMultiplier":false,"photoMaxSizeMpix":0,"photoMaxSizeMB":0,"photoLongEdgeMax":0}',
  ],
  [
    new ExtendedProductData(),
    '{"__type":"ExtendedProductData","id":"","displayName":"","productFamilyId":"","attributeValues":{},' +
      '"additionalFields":[],"hash":"","thumb":"","oldPrice":{"__type":"QvmPrice"},"thumbs":[],"format":"",' +
      '"shortDescription":"","longDescription":"","productDescription":"","realization":"","mobileThemeHex":"",' +
      '"mobileThemeTextHex":""}',
  ],
  [
    new BlankStepData(),
    '{"__type":"BlankStepData","id":"","displayName":"","components":[],"showInfoAboutLeavingProject":false}',
  ],
  [new PrintsEditorStepData('Design'), `{"__type":"PrintsEditorStepData",${EDITOR_STEP}}`],
  [new SimpleEditorStepData('Design'), `{"__type":"SimpleEditorStepData",${EDITOR_STEP}}`],
  [new AdvancedEditorStepData('Design'), `{"__type":"AdvancedEditorStepData",${EDITOR_STEP}}`],
  [
    new SelectorComboboxTextStepComponentData(),
    `{"__type":"SelectorComboboxTextStepComponentData",${SELECTOR},"shouldSetSelectedValueFromDefault":true}`,
  ],
  [
    new SelectorComboboxImageAndTextStepComponentData(),
    `{"__type":"SelectorComboboxImageAndTextStepComponentData",${SELECTOR}}`,
  ],
  [
    new SelectorTiledListBigStepComponentData(),
    `{"__type":"SelectorTiledListBigStepComponentData",${SELECTOR},"size":"big"}`,
  ],
  [
    new SelectorTiledListMediumStepComponentData(),
    `{"__type":"SelectorTiledListMediumStepComponentData",${SELECTOR},"size":"medium"}`,
  ],
  [
    new TemplatedStepComponentData('yolMobileSelector', { title: 'Theme' }, 'theme'),
    '{"__type":"TemplatedStepComponentData","name":"","attributeId":"theme","placementHook":"default",' +
      '"templateName":"yolMobileSelector","props":{"title":"Theme"},"goToNextStepOnChange":false,"blockNextStep":false}',
  ],
])('a new record is written in the form that stored documents have: $__type', (record, text) => {
  expect(JSON.stringify(record)).toBe(text);
});
