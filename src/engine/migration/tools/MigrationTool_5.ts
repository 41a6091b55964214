import { MigrationToolBase } from './MigrationToolBase';
import { slideComponents } from './walk';

type Before = { slides: { components: { type: string; font?: string }[] }[] };

export class MigrationTool_5_FixMossquayFontNames extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of slideComponents(presentation)) {
      if (component.type !== 'varnelLabel') continue;
      if (component.font === 'Gotham Rounded Book') component.font = 'Gotham Rounded';
      else if (component.font === 'Old Standard') component.font = 'Old Standard TT';
    }
    return presentation;
  }
}
