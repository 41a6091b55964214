import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import type { StepTypes } from '@/engine/constants/StepTypes';
import type { StepViews } from '@/engine/constants/StepViews';
import { StepComponentData } from './StepComponentData';

const TYPES_WITH_LEAVING_NOTICE = new Set([
  'SimpleEditorStepData',
  'CanvasEditorStepData',
  'PrintsEditorStepData',
  'ProEditorStepData',
  'AdvancedEditorStepData',
]);

/** A step the customer passes through for a product. The class named in the document decides how it is shown. */
export class StepData extends AFDataObject {
  static className = 'StepData';
  static recordClasses = { components: StepComponentData };

  id = '';
  displayName = '';
  components = new BindArray<StepComponentData>();
  /** The family wants a notice when the user leaves the project from this step. */
  showInfoAboutLeavingProject = false;
  /** These two come from the class, never from a document. */
  type: StepTypes | '' = '';
  viewClassName: StepViews | '' = '';

  constructor(id = '', displayName = '', components: Iterable<StepComponentData> = []) {
    super();
    this.markAsNonSerializable('type', 'viewClassName');
    this.id = id;
    this.displayName = displayName;
    this.components.push(...components);
  }

  /** Editor steps give notice unless their document says otherwise. */
  static __initAfterDeserialization(step: StepData, source: Record<string, unknown>): void {
    const given = source.showInfoAboutLeavingProject;
    if (given === undefined || given === null) {
      step.showInfoAboutLeavingProject = TYPES_WITH_LEAVING_NOTICE.has(step.__type);
    }
  }
}
