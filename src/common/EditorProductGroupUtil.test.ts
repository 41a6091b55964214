import { expect, test } from 'vitest';
import { EditorProductGroupUtil } from './EditorProductGroupUtil';

test.each([
  ['odbitka', 'prints', 'prints'],
  ['kalendarz-hd', 'calendar', 'calendar'],
  ['fotoksiazka-basic', 'photobook', 'tabPhotobook'],
  ['harmonijka', 'accordion', 'photobook'],
  ['album-wsuwany', 'photobook', 'photobook'],
  ['kubek', 'other', 'other'],
  ['Odbitka', 'other', 'other'],
  ['constructor', 'other', 'other'],
  [undefined, 'other', 'other'],
])('%s is sold as %s and edited as %s', (slug, shop, editor) => {
  expect(EditorProductGroupUtil.mapProductGroup(slug)).toBe(shop);
  expect(EditorProductGroupUtil.mapEditorProductGroup(slug)).toBe(editor);
});
