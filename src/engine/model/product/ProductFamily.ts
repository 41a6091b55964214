import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import { ProductType } from '@/engine/constants/ProductType';
import { BaseAttribute } from './BaseAttribute';
import type { BaseValue } from './BaseValue';
import { ModuleData } from './ModuleData';

/** One configurable product line: its attributes, editor module, print resolution and photo limits. */
export class ProductFamily extends AFDataObject {
  static className = 'ProductFamily';
  static recordClasses = { attributes: BaseAttribute };

  id = '';
  attributes = new BindArray<BaseAttribute>();
  module = new ModuleData();
  /** Print resolution in dots per inch. */
  dpi = 0;
  thumbs = new BindArray<{ width: number; height: number }>();
  productType: ProductType = ProductType.PHOTOBOOK;
  /** Printed pages that one slide shows: 2 for a spread; 0 counts as 1. */
  pagesPerSlide = 1;
  rescalePhotosBeforeUpload = false;
  groupSlidesByPagesMultiplier = false;
  /** Largest accepted photo: area in millions of pixels, file in millions of bytes, longer edge in pixels. */
  photoMaxSizeMpix = 0;
  photoMaxSizeMB = 0;
  photoLongEdgeMax = 0;

  getAttribute(id: string): BaseAttribute | undefined {
    return this.attributes.findWhere({ id });
  }

  /** Attribute id to default value id, for attributes that have a default. */
  getDefaultAttributes(): Record<string, string> {
    const withDefault = this.attributes.filter((attribute) => !!attribute.defaultValueId);
    return Object.fromEntries(withDefault.map((attribute) => [attribute.id, attribute.defaultValueId]));
  }

  getSelectedAttributeValueById(id: string): BaseValue | undefined {
    return this.getAttribute(id)?.getSelectedValue();
  }
}
