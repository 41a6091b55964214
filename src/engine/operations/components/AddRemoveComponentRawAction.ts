import { ComponentPolicyUtil } from '@/engine/lookup/ComponentPolicyUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';

export class AddRemoveComponentRawAction {
  /** Barcodes, logos and videos stay, and with the permission respected everything that is not known to be removable. */
  static remove(compId: string, shouldRespectPermission: boolean, appModels: EditorSegments): void {
    const { presentation } = appModels;
    const component = presentation.getCompData(compId);
    const slide = component?.getSlide(appModels);
    if (!component || !slide || !ComponentPolicyUtil.canRemoveComponent(component.type)) return;

    if (presentation.isCompGlobal(compId)) {
      presentation.globalComponents.removeWhere({ id: compId });
    } else {
      if (shouldRespectPermission && !component.transform?.canBeRemoved) return;
      slide.components.removeWhere({ id: compId });
    }
    presentation.allCompData.delete(compId);
  }
}
