import { expect, test } from 'vitest';
import { BindArray } from '@/engine/base/BindArray';
import { BindUtil } from '@/engine/base/BindUtil';
import { ClassRegistry } from '@/engine/base/ClassRegistry';
import { PresentationModel } from '@/engine/model/document/PresentationModel';
import { SlideData } from '@/engine/model/document/SlideData';
import { PagesSettings } from '@/engine/model/project/PagesSettings';
import { ProjectData } from '@/engine/model/project/ProjectData';
import { ProjectExtraData } from '@/engine/model/project/ProjectExtraData';
import { ProjectParamsData } from '@/engine/model/project/ProjectParamsData';
import { SaveProjectDebugData } from '@/engine/model/project/SaveProjectDebugData';
import { SkinData } from '@/engine/model/project/SkinData';
import { ThemeData } from '@/engine/model/project/ThemeData';
import { WorkspaceData } from '@/engine/model/project/WorkspaceData';
import { ApiUtil } from './ApiUtil';
import { BaseAttribute } from './BaseAttribute';
import { ProductData } from './ProductData';
import { ProductFamily } from './ProductFamily';
import type { ReplyRecord } from './replyRecords';
import { SimpleEditorStepData } from './SimpleEditorStepData';

const CLASSES = [
  ProductFamily,
  BaseAttribute,
  SimpleEditorStepData,
  ProjectData,
  ProjectParamsData,
  ProjectExtraData,
  ThemeData,
];
CLASSES.forEach((dataClass) => ClassRegistry.registerClass(dataClass));

const family = () => ({
  __type: 'ProductFamily',
  id: 'prints',
  dpi: 300,
  internalNotes: 'not for the engine',
  attributes: [{ __type: 'BaseAttribute', id: 'paper', selectedValueId: 'matt', values: [], sort: 3 }],
  module: {
    __type: 'ModuleData',
    id: 'm',
    extraParams: { __type: 'VarnelSettings', smartCrop: true },
    steps: [{ __type: 'SimpleEditorStepData', id: 'editor', components: [] }],
  },
});

test('a family arrives without what the engine does not keep, its setting overrides as a plain map', () => {
  const read = BindUtil.initDeserializedObject<ProductFamily>(ApiUtil.simplifyProductFamilyResponse(family()));

  expect(read).toBeInstanceOf(ProductFamily);
  expect(read).not.toHaveProperty('internalNotes');
  expect(read.getAttribute('paper')?.selectedValueId).toBe('');
  expect(read.module.extraParams).toEqual({ smartCrop: true });
  // What the back end left out keeps the class's default or is completed by the reader.
  expect(read.thumbs).toBeInstanceOf(BindArray);
  expect(read.module.steps.get(0)).toMatchObject({ displayName: '', showInfoAboutLeavingProject: true });
});

const params = { __type: 'ProjectParamsData', slideCopies: { a: 1 }, attributeValues: {} };

test('a project arrives with its extra data as a class of its own, and with null for parts that it lacks', () => {
  const reply = {
    __type: 'ProjectData',
    id: '7',
    projectSave: { __type: 'ProjectSaveData', url: '/save', extraData: { sourceOfProject: 'standard' } },
    params: [{ ...params, blockTheme: { __type: 'ThemeData', id: 't', price: 5 } }],
  };
  const project = BindUtil.initDeserializedObject<ProjectData>(ApiUtil.simplifyProjectDataResponse(reply));

  expect(project.projectSave.extraData).toBeInstanceOf(ProjectExtraData);
  expect(project.projectSave.extraData.sourceOfProject).toBe('standard');
  expect(project.coverTheme).toBeNull();
  expect(project.blockTheme).toMatchObject({ id: 't', designWorkspace: null });
  expect(project.blockTheme).not.toHaveProperty('price');
});

test.each([null, { __type: 'ProjectSaveData', extraData: null }])(
  'a project with %o for its save can still be worked on',
  (projectSave) => {
    const reply = ApiUtil.simplifyProjectDataResponse({ __type: 'ProjectData', id: '7', projectSave, params: [] });
    const { url, extraData } = BindUtil.initDeserializedObject<ProjectData>(reply).projectSave;
    expect([url, extraData.sourceOfProject]).toEqual(['', null]);
  },
);

const image = { __type: 'EditableImageData', id: 'bg', filter: 'sepia' };
const slide = {
  __type: 'SlideData',
  id: 's1',
  components: [{ __type: 'ContentImageData', id: 'c1', anything: 'stays' }],
  background: { __type: 'BackgroundData', primary: image, secondary: image },
  groups: [{ id: 'g' }],
};
const presentation = {
  __type: 'PresentationModel',
  version: 90,
  slides: [slide],
  globalComponents: [{ id: 'logo' }],
  additionalFields: { themeId: 't', assetsClipartData: [{ id: 'clip' }], putAsidePhotos: [] },
};

test('a presentation keeps its components whole, and loses groups, saved assets and unknown fields', () => {
  const cut = JSON.parse(JSON.stringify(ApiUtil.simplifyPresentationModelResponse(presentation)));

  expect(cut).toEqual({
    __type: 'PresentationModel',
    version: 90,
    slides: [
      {
        __type: 'SlideData',
        id: 's1',
        components: slide.components,
        background: {
          __type: 'BackgroundData',
          primary: { __type: 'EditableImageData', id: 'bg' },
          secondary: { __type: 'EditableImageData', id: 'bg' },
        },
        groups: [],
        extraData: { wasConfigScriptImageSizeReadyHandlerCalled: false },
      },
    ],
    globalComponents: [{ id: 'logo' }],
    additionalFields: {
      themeId: 't',
      assetsBackgroundData: [],
      assetsClipartData: [],
      assetsFrameData: [],
      assetsMaskData: [],
      assetsThemePhotoData: [],
    },
    loadedSaveDebugData: null,
  });
});

test('an empty place among the slides is left out', () => {
  const reply = ApiUtil.simplifyPresentationModelResponse({ ...presentation, slides: [null, slide, null] });
  expect(reply.slides).toMatchObject([{ id: 's1' }]);
});

/** The paths of the fields that one plain document has and the other lacks. */
function missingKeys(document: unknown, cut: unknown, path = ''): string[] {
  if (typeof document !== 'object' || document === null || typeof cut !== 'object' || cut === null) return [];
  return Object.entries(document).flatMap(([key, value]) => {
    if (key === '__type' || (Array.isArray(cut) && cut.length === 0)) return [];
    const at = `${path}/${key}`;
    return key in cut ? missingKeys(value, (cut as Record<string, unknown>)[key], at) : [at];
  });
}

function fullPresentation(): PresentationModel {
  const document = new PresentationModel();
  document.slides.push(new SlideData());
  document.loadedSaveDebugData = new SaveProjectDebugData();
  return document;
}

function fullProject(): ProjectData {
  const theme = Object.assign(new ThemeData(), { designWorkspace: new WorkspaceData() });
  const parts = { workspace: new WorkspaceData(), skin: new SkinData(), theme, pagesSettings: new PagesSettings() };
  const project = new ProjectData();
  project.params.push(Object.assign(new ProjectParamsData(), parts));
  return project;
}

function fullFamily(): ProductFamily {
  const document = new ProductFamily();
  document.attributes.push(new BaseAttribute());
  document.module.steps.push(new SimpleEditorStepData());
  return document;
}

// Whoever adds a stored field must add it to the cut, or its value is lost at the next opening.
test.each([
  ['presentation', fullPresentation(), (reply: ReplyRecord) => ApiUtil.simplifyPresentationModelResponse(reply)],
  ['project', fullProject(), (reply: ReplyRecord) => ApiUtil.simplifyProjectDataResponse(reply)],
  ['product family', fullFamily(), (reply: ReplyRecord) => ApiUtil.simplifyProductFamilyResponse(reply)],
  ['product', new ProductData(), (reply: ReplyRecord) => ApiUtil.simplifyProductDataResponse(reply)],
])('the cut of a %s keeps every field that is stored', (_kind, document, simplify) => {
  const plain = () => JSON.parse(JSON.stringify(document)) as Record<string, unknown>;
  expect(missingKeys(plain(), simplify(plain()))).toEqual([]);
});

test.each([
  [{ wasConfigScriptImageSizeReadyHandlerCalled: true }, true],
  [{ wasConfigScriptImageSizeReadyHandlerCalled: 'true' }, false],
  [null, false],
])('the flag of a slide with the extra data %o is %s', (extraData, flag) => {
  const reply = ApiUtil.simplifyPresentationModelResponse({ ...presentation, slides: [{ ...slide, extraData }] });
  expect(reply).toMatchObject({ slides: [{ extraData: { wasConfigScriptImageSizeReadyHandlerCalled: flag } }] });
});

test.each([
  ['attributes', () => ApiUtil.simplifyProductFamilyResponse({ ...family(), attributes: undefined })],
  ['steps', () => ApiUtil.simplifyProductFamilyResponse({ ...family(), module: {} })],
  ['params', () => ApiUtil.simplifyProjectDataResponse({ id: '7' })],
  ['slides', () => ApiUtil.simplifyPresentationModelResponse({ ...presentation, slides: 12 })],
  [
    'background.secondary',
    () =>
      ApiUtil.simplifyPresentationModelResponse({
        ...presentation,
        slides: [{ ...slide, background: { primary: image } }],
      }),
  ],
])('a reply without its "%s" is refused by name', (part, simplify) => {
  expect(simplify).toThrow(`"${part}"`);
});
