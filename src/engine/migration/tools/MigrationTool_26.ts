import { MigrationToolBase } from './MigrationToolBase';
import { slideComponents } from './walk';

type Before = { slides: { components: { rotation?: number; edgeDimensions?: object | null }[] }[] };

export class MigrationTool_26_FixRotatedMetricEdges extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of slideComponents(presentation)) {
      if (component.rotation !== 0) component.edgeDimensions = null;
    }
    return presentation;
  }
}
