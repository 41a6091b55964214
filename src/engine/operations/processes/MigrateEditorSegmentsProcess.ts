import { AttributeId } from '@/engine/constants/AttributeId';
import { EditorType } from '@/engine/constants/EditorType';
import { ProductType } from '@/engine/constants/ProductType';
import { AttributeActions } from '@/engine/lookup/AttributeActions';
import { SingleParamsProjectAttributesUtil } from '@/engine/lookup/SingleParamsProjectAttributesUtil';
import { G } from '@/engine/migration/G';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { BaseValue } from '@/engine/model/product/BaseValue';
import { AdaptPresentationActions } from '@/engine/operations/adaptation/AdaptPresentationActions';
import { MobileUtil } from '@/engine/operations/pages/MobileUtil';
import { AutoScaleMethod } from '@/engine/operations/scaling/AutoScaleMethod';
import { AutoScaleSlideRange } from '@/engine/operations/scaling/AutoScaleSlideRange';

/** Brings the documents of a stored project into line with each other and with the pages as they are sold today. */
export class MigrateEditorSegmentsProcess {
  static async migrate(appModels: EditorSegments): Promise<void> {
    G.yolMigrationTool.runAdditionalRuntimeMigrationForExistedProject(appModels.presentation);
    selectStoredAttributes(appModels);
    MobileUtil.calculateWorkspaceRects(appModels);
    await AdaptPresentationActions.adaptPresentation({
      appModels,
      applyMetricPositioning: appModels.productFamily.productType !== ProductType.PRINTS,
      autoscaleStrategiesData: [
        { method: AutoScaleMethod.FROM_OLD_TO_NEW_PROJECT_SIZES, slideRange: AutoScaleSlideRange.ALL },
      ],
    });
  }
}

/**
 * A family never stores its selection, the project does. Projects of the web editor keep a selection that the family
 * has, but without any the next save would send no attributes at all.
 */
function selectStoredAttributes(appModels: EditorSegments): void {
  const { productFamily, project } = appModels;
  const stored = project.params.get(0)?.attributeValues;
  const selected = SingleParamsProjectAttributesUtil.getSelectedAttributes(productFamily);
  if (!stored || (project.editorType !== EditorType.MOBILE && Object.keys(selected).length > 0)) return;
  // Months are withdrawn as they pass, and a calendar still begins with the one that its customer chose.
  const startingMonth = productFamily.getAttribute(AttributeId.STARTING_MONTH);
  const id = stored[AttributeId.STARTING_MONTH];
  if (startingMonth && id && startingMonth.getIndexOfValue(id) === -1) {
    startingMonth.values.push(Object.assign(new BaseValue(), { id }));
  }
  AttributeActions.setSelectedAttributes(stored, appModels);
}
