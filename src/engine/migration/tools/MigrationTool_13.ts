import { MigrationToolBase } from './MigrationToolBase';
import { backgroundParts } from './walk';

type BackgroundPart = { metricDimensions?: object };
type Before = { slides: { background: { primary: BackgroundPart; secondary: BackgroundPart } }[] };

export class MigrationTool_13_Add_Metric_Dimensions_To_Background extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const part of backgroundParts(presentation)) {
      part.metricDimensions = {
        __type: 'MetricDimensions',
        positioningSource: null,
        verticalPosition: { __type: 'VerticalPosition', value: 0, unit: '%', align: null },
        horizontalPosition: { __type: 'HorizontalPosition', value: 0, unit: '%', align: null },
        size: null,
        snap: null,
      };
    }
    return presentation;
  }
}
