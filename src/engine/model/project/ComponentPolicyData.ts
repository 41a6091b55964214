import { AFDataObject } from '@/engine/base/AFDataObject';
import {
  defaultBackgroundPolicy,
  defaultClipartPolicy,
  defaultEllipsePolicy,
  defaultFramePolicy,
  defaultLayoutPolicy,
  defaultMaskPolicy,
  defaultRoundedRectanglePolicy,
  defaultThemePhotoPolicy,
  defaultContentImagePolicy,
  defaultVarnelLabelPolicy,
  parseArrayBackgroundPolicyToObject,
  parseArrayClipartPolicyToObject,
  parseArrayEllipsePolicyToObject,
  parseArrayFramePolicyToObject,
  parseArrayLayoutPolicyToObject,
  parseArrayMaskPolicyToObject,
  parseArrayRoundedRectanglePolicyToObject,
  parseArrayThemePhotoPolicyToObject,
  parseArrayCIPolicyToObject,
  parseArrayVarnelLabelPolicyToObject,
} from './componentPolicyRules';

/**
 * What a page format lets the user do with each kind of content: the stored rules, and the flags parsed from them at
 * every read. A policy built in code has no flags yet.
 */
export class ComponentPolicyData extends AFDataObject {
  static className = 'ComponentPolicyData';

  advancedBackgrounds = defaultBackgroundPolicy();
  backgroundsObject: ReturnType<typeof parseArrayBackgroundPolicyToObject> | null = null;
  advancedCliparts = defaultClipartPolicy();
  clipartsObject: ReturnType<typeof parseArrayClipartPolicyToObject> | null = null;
  advancedEllipses = defaultEllipsePolicy();
  ellipsesObject: ReturnType<typeof parseArrayEllipsePolicyToObject> | null = null;
  advancedFrames = defaultFramePolicy();
  framesObject: ReturnType<typeof parseArrayFramePolicyToObject> | null = null;
  advancedLayouts = defaultLayoutPolicy();
  layoutsObject: ReturnType<typeof parseArrayLayoutPolicyToObject> | null = null;
  advancedMasks = defaultMaskPolicy();
  masksObject: ReturnType<typeof parseArrayMaskPolicyToObject> | null = null;
  advancedRoundedRectangles = defaultRoundedRectanglePolicy();
  roundedRectanglesObject: ReturnType<typeof parseArrayRoundedRectanglePolicyToObject> | null = null;
  advancedThemePhotos = defaultThemePhotoPolicy();
  themePhotosObject: ReturnType<typeof parseArrayThemePhotoPolicyToObject> | null = null;
  advancedContentImages = defaultContentImagePolicy();
  contentImagesObject: ReturnType<typeof parseArrayCIPolicyToObject> | null = null;
  advancedTextComponents = defaultVarnelLabelPolicy();
  textComponentsObject: ReturnType<typeof parseArrayVarnelLabelPolicyToObject> | null = null;

  static __initAfterDeserialization(policy: ComponentPolicyData): void {
    policy.backgroundsObject = parseArrayBackgroundPolicyToObject(policy.advancedBackgrounds);
    policy.clipartsObject = parseArrayClipartPolicyToObject(policy.advancedCliparts);
    policy.ellipsesObject = parseArrayEllipsePolicyToObject(policy.advancedEllipses);
    policy.framesObject = parseArrayFramePolicyToObject(policy.advancedFrames);
    policy.layoutsObject = parseArrayLayoutPolicyToObject(policy.advancedLayouts);
    policy.masksObject = parseArrayMaskPolicyToObject(policy.advancedMasks);
    policy.roundedRectanglesObject = parseArrayRoundedRectanglePolicyToObject(policy.advancedRoundedRectangles);
    policy.themePhotosObject = parseArrayThemePhotoPolicyToObject(policy.advancedThemePhotos);
    policy.contentImagesObject = parseArrayCIPolicyToObject(policy.advancedContentImages);
    policy.textComponentsObject = parseArrayVarnelLabelPolicyToObject(policy.advancedTextComponents);
  }
}
