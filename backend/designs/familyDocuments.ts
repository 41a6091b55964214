/*
 * Turns an entry of `families` into the two records that describe it to the editor: the family
 * with its attributes and steps, and a product with the values marked at first. Both rely on
 * `hasAttribute`, so a product marks no choice that its family does not offer.
 */
import { familyAttributes } from './attributes';
import { type AttributeKey, type Family, hasAttribute } from './families';
import { familySteps } from './steps';
import { type DocumentContext, type Tagged, tagged } from './tagged';
import { themes } from './themes';

/**
 * `zero` sends the limits as 0, while `none` adds no fields at all.
 */
const photoLimits = {
  usual: { photoMaxSizeMpix: 65, photoMaxSizeMB: 65, photoLongEdgeMax: 16500 },
  zero: { photoMaxSizeMpix: 0, photoMaxSizeMB: 0, photoLongEdgeMax: 0 },
  none: {},
};

/**
 * A family without `photoLimits` gets the usual ones. Only photobooks have two pages to a slide.
 */
export function familyDocument(family: Family, context: DocumentContext): Tagged {
  return tagged('ProductFamily', {
    id: family.id,
    productType: family.productType,
    dpi: 300,
    pagesPerSlide: family.productType === 'photobook' ? 2 : 1,
    groupSlidesByPagesMultiplier: family.isGrownInSteps ?? false,
    rescalePhotosBeforeUpload: false,
    safeAreaStyle: null,
    ...photoLimits[family.photoLimits ?? 'usual'],
    thumbs: [150, 600].map((side) => tagged('Size', { width: side, height: side })),
    attributes: familyAttributes(family, context),
    module: tagged('ModuleData', {
      id: family.id,
      name: family.productType,
      extraParams: family.isSizedByPhotos ? { mobileSetPagesBasedOnPhotosCountMode: true } : {},
      steps: familySteps(family, context.language),
    }),
  });
}

/** `name` is what the shop calls the product. */
export function productDocument(family: Family, productId: string, name: string): Tagged {
  const field = (id: string, value: string) => tagged('AdditionalFieldData', { id, value, type: 0 });
  // `productId` has to be a key of the family's `formats`, because those keys are also the value
  // ids of the format attribute. Product 801, for example, gets the first theme, smooth paper and
  // format 801, but no orientation or border.
  return tagged('ProductData', {
    id: productId,
    displayName: name,
    productFamilyId: family.id,
    attributeValues: { ...usualChoices(family), format: productId },
    additionalFields: [field('mobile_smart', String(family.isSmart ?? false))],
  });
}

/** What is marked when somebody first chooses. The engine itself finds the month with which a calendar begins. */
const usualChoices = (family: Family) =>
  Object.fromEntries(
    Object.entries({ theme: themes[0]!.id, paper: 'smooth', orientation: 'landscape', border: 'natural' }).filter(
      ([key]) => hasAttribute(family, key as AttributeKey),
    ),
  );
