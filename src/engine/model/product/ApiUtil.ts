import { isRecord, pickKeys, requireList, requireRecord, type ReplyRecord } from './replyRecords';
import { simplifyPresentation } from './simplifyPresentation';
import { simplifyProject } from './simplifyProject';

const PRODUCT_KEYS = ['__type', 'id', 'additionalFields', 'attributeValues', 'displayName', 'productFamilyId'];

const FAMILY_KEYS = [
  '__type',
  'id',
  'dpi',
  'groupSlidesByPagesMultiplier',
  'pagesPerSlide',
  'productType',
  'rescalePhotosBeforeUpload',
  'safeAreaStyle',
  'thumbs',
  'photoMaxSizeMpix',
  'photoMaxSizeMB',
  'photoLongEdgeMax',
];

const ATTRIBUTE_KEYS = ['__type', 'id', 'defaultValueId', 'values', 'additionalFields', 'alters'];

const MODULE_KEYS = ['__type', 'extraParams', 'id', 'name'];

const STEP_KEYS = ['__type', 'displayName', 'id', 'showInfoAboutLeavingProject', 'components'];

const PHOTO_KEYS = [
  'checksum',
  'exifCreateTime',
  'filename',
  'height',
  'latitude',
  'longitude',
  'mimetype',
  'orientation',
  'size',
  'url',
  'width',
  'id',
];

/**
 * Cuts the editor back end's replies down to what the engine keeps, before they are read into engine objects. Levels
 * that aren't reshaped are taken over as they are: the same records, not copies.
 */
export class ApiUtil {
  static simplifyProductDataResponse(product: ReplyRecord): ReplyRecord {
    return pickKeys(requireRecord(product, 'product'), PRODUCT_KEYS);
  }

  static simplifyProductFamilyResponse(family: ReplyRecord): ReplyRecord {
    const attributes = requireList(requireRecord(family, 'productFamily').attributes, 'attributes');
    return {
      ...pickKeys(family, FAMILY_KEYS),
      attributes: attributes.map((attribute) => pickKeys(requireRecord(attribute, 'attribute'), ATTRIBUTE_KEYS)),
      module: simplifyModule(requireRecord(family.module, 'module')),
    };
  }

  static simplifyProjectDataResponse(project: ReplyRecord): ReplyRecord {
    return simplifyProject(requireRecord(project, 'project'));
  }

  static simplifyPresentationModelResponse(presentation: ReplyRecord): ReplyRecord {
    return simplifyPresentation(requireRecord(presentation, 'presentation'));
  }

  static simplifyProjectPhotoResponse(photo: ReplyRecord): ReplyRecord {
    return pickKeys(requireRecord(photo, 'photo'), PHOTO_KEYS);
  }
}

function simplifyModule(module: ReplyRecord): ReplyRecord {
  const steps = requireList(module.steps, 'steps');
  // Without its type the record is read as a plain map of setting overrides.
  if (isRecord(module.extraParams)) delete module.extraParams.__type;
  return {
    ...pickKeys(module, MODULE_KEYS),
    steps: steps.map((step) => pickKeys(requireRecord(step, 'step'), STEP_KEYS)),
  };
}
