import { beforeAll, expect, test } from 'vitest';
import { sampleGroups, sampleProject } from '../../../backend/designs/sampleProject';
import type { AFDataObject } from '@/engine/base/AFDataObject';
import { BindUtil } from '@/engine/base/BindUtil';
import { PresentationModel } from '@/engine/model/document/PresentationModel';
import { ProductFamily } from '@/engine/model/product/ProductFamily';
import { RegisterClasses } from './RegisterClasses';

beforeAll(() => RegisterClasses.register());

test.each(sampleGroups)(
  'the documents of a %s keep all they hold, and are written again as they were read',
  (group) => {
    const { product, productFamily, project, designs } = sampleProject(group);
    for (const stored of [product, productFamily, project, ...designs]) {
      const text = JSON.stringify(BindUtil.initDeserializedObject<AFDataObject>(stored));
      expect(JSON.parse(text)).toMatchObject(stored);
      expect(JSON.stringify(BindUtil.deserialize(text))).toBe(text);
    }
    expect(BindUtil.initDeserializedObject(productFamily)).toBeInstanceOf(ProductFamily);
    for (const design of designs) expect(BindUtil.initDeserializedObject(design)).toBeInstanceOf(PresentationModel);
  },
);
