import { expect, test } from 'vitest';
import { BindUtil } from '@/engine/base/BindUtil';
import { ClassRegistry } from '@/engine/base/ClassRegistry';
import { ComponentPolicyData } from './ComponentPolicyData';
import { WorkspaceData } from './WorkspaceData';
import { WorkspacePageData } from './WorkspacePageData';

[WorkspaceData, WorkspacePageData, ComponentPolicyData].forEach((dataClass) => ClassRegistry.registerClass(dataClass));

const A4 = {
  __type: 'WorkspacePageData',
  width: 210,
  height: 297,
  edgeWidthLeft: 3,
  edgeWidthRight: 3,
  edgeWidthTop: 3,
  edgeWidthBottom: 3,
  edgeWidthInner: 4,
  safeWidthLeft: 5,
  safeWidthRight: 5,
  safeWidthTop: 5,
  safeWidthBottom: 5,
};

function read(splitType: string, page: object): WorkspacePageData {
  const stored = { __type: 'WorkspaceData', splitType, pages: [page] };
  return BindUtil.initDeserializedObject<WorkspaceData>(stored).pages.get(0)!;
}

test.each([
  ['split_h', 'overlapping_pages', 420, 297],
  ['split_h', 'separate_pages', 428, 297],
  ['split_v', 'overlapping_pages', 210, 594],
  ['split_v', 'separate_pages', 210, 602],
  ['joined', 'separate_pages', 210, 297],
  ['unheard_of', 'separate_pages', 210, 297],
])('%s with %s makes a slide of %s x %s mm', (splitType, edgeInnerType, width, height) => {
  expect(read(splitType, { ...A4, edgeInnerType }).contentRectMM).toMatchObject({ x: 0, y: 0, width, height });
});

test('a read page has its boxes in millimetres, and in pixels only once a resolution was given', () => {
  const page = read('split_h', A4);
  expect(page.bleedBoxMM).toMatchObject({ x: -3, y: -3, width: 426, height: 303 });
  expect(page.safeRectMM).toMatchObject({ x: 5, y: 5, width: 410, height: 287 });
  expect(page.getContentRectPXClone()).toBeNull();

  page.initSizeRects('split_h', 300);
  expect(page.contentRectPX!.width).toBeCloseTo(4960.6299162, 7);
  expect(page.contentRectPX!.height).toBeCloseTo(3507.87401217, 7);
  expect(page.bleedBoxPX!.x).toBeCloseTo(-35.43307083, 7);

  page.initSizeRects('split_h');
  expect(page.contentRectPX).not.toBeNull();
  expect(JSON.stringify(page)).not.toContain('Rect","x"');
});

test.each([undefined, null, 'wide'])('an inner edge of %s counts, and is saved, as 0', (edgeWidthInner) => {
  const page = read('split_h', { ...A4, edgeWidthInner, edgeInnerType: 'separate_pages' });
  expect(page.contentRectMM!.width).toBe(420);
  expect(page.toJSON().edgeWidthInner).toBe(0);
});

test('a page format of an unknown kind serves like any other and keeps its name', () => {
  const page = read('joined', { ...A4, __type: 'HologramPageData' });
  expect(page.contentRectMM).toMatchObject({ width: 210, height: 297 });
  expect(page.toJSON().__type).toBe('HologramPageData');
});

test('the flags of a policy come from its rules at every read, whatever was stored for them', () => {
  const policy = new ComponentPolicyData();
  expect(policy.contentImagesObject).toBeNull();

  const stored = { ...policy.toJSON(), advancedContentImages: [], contentImagesObject: { enabled: true } };
  const again = BindUtil.deserialize<ComponentPolicyData>(JSON.stringify(stored));
  expect(again.contentImagesObject).toMatchObject({ enabled: false });
  expect(again.layoutsObject).toMatchObject({ transformer: true });
  expect(Object.entries(again).filter(([key, flags]) => key.endsWith('Object') && !flags)).toEqual([]);
});
