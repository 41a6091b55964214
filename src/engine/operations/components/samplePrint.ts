/*
 * Builds a small print document for tests and puts one photo on its first slide. The crop type id
 * goes both into the project's attribute values and into the only value of the product's crop
 * attribute, so that a look-up from the one finds the other together with its additional fields.
 * The photo is returned beside the segments, so a test can change it and then inspect the same
 * object inside the document.
 */
import { BindArray } from '@/engine/base/BindArray';
import { AttributeId } from '@/engine/constants/AttributeId';
import { ProductType } from '@/engine/constants/ProductType';
import { sampleSegments, sampleWorkspace } from '@/engine/geometry/sampleSegments';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { AdditionalFieldData } from '@/engine/model/product/AdditionalFieldData';
import { BaseAttribute } from '@/engine/model/product/BaseAttribute';
import { BaseValue } from '@/engine/model/product/BaseValue';
import { FileData } from '@/engine/model/project/FileData';
import { SlideCopyData } from '@/engine/model/project/SlideCopyData';

/** One print of 1800 × 1200 px, for tests. The fields are those of its crop type. */
export function samplePrint(
  cropType = '',
  fields: Record<string, string> = {},
): { segments: EditorSegments; photo: ContentImageData } {
  const workspace = sampleWorkspace({ width: 180, height: 120 });
  const slideCopiesAF = new BindArray([new SlideCopyData('slide0', 1)]);
  const params = { workspace, slideCopiesAF, attributeValues: { [AttributeId.CROP_TYPE]: cropType } };
  const segments = sampleSegments(params, { productType: ProductType.PRINTS });

  const value = Object.assign(new BaseValue(), { id: cropType });
  // Each entry becomes one additional field: { a: '3' } gives a field with id 'a' and the text
  // '3'. Without entries the value has no fields added.
  for (const [id, text] of Object.entries(fields)) {
    value.additionalFields.push(Object.assign(new AdditionalFieldData(), { id, value: text }));
  }
  const attribute = Object.assign(new BaseAttribute(), { id: AttributeId.CROP_TYPE, values: new BindArray([value]) });
  segments.productFamily.attributes.push(attribute);

  const photo = Object.assign(new ContentImageData(), { width: 1, height: 1, fileData: new FileData('photo') });
  segments.presentation.slides.get(0)!.components.push(photo);
  // The slide's list and the map by id must both hold the photo, or a look-up by id could miss
  // what the slide shows.
  segments.presentation.allCompData.set(photo.id, photo);
  return { segments, photo };
}
