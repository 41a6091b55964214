import { expect, test } from 'vitest';
import type { AFDataObject } from '@/engine/base/AFDataObject';
import { AssetsModel } from './AssetsModel';
import { CollectionItem } from './CollectionItem';

test.each<[AFDataObject, string]>([
  [
    new AssetsModel(),
    '{"__type":"AssetsModel","background":[],"clipart":[],"font":[],"frame":[],"mask":[],"layout":[],"themePhoto":[]}',
  ],
  [
    new CollectionItem(),
    '{"__type":"CollectionItem","id":"","name":"","size":null,"exifCreateTime":null,"socialPublishTime":null}',
  ],
])('a new record is written in the form that stored documents have: $__type', (record, text) => {
  expect(JSON.stringify(record)).toBe(text);
});
