import { AFDataObject } from '@/engine/base/AFDataObject';
import { ObjectUtil } from '@/engine/base/ObjectUtil';
import { CommonStepHook } from '@/engine/constants/CommonStepHook';
import type { StepComponentViews } from '@/engine/constants/StepComponentViews';

/** A control of a step, bound to one attribute of the family. */
export class StepComponentData extends AFDataObject {
  static className = 'StepComponentData';

  /** Made anew with every object; it doesn't survive storage. */
  id = ObjectUtil.generateId();
  /** Comes from the class, never from a document. */
  viewClassName: StepComponentViews | '' = '';
  name = '';
  attributeId = '';
  /** Where the control stands relative to its step. */
  placementHook: string = CommonStepHook.DEFAULT;

  constructor() {
    super();
    this.markAsNonSerializable('id', 'viewClassName');
  }
}
