import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents, slideComponents } from './walk';

type Component = { type: string; decorationId?: string | null };
type Before = { slides: { components: Component[] }[]; globalComponents: Component[] };

export class MigrationTool_100_AddDecorationIdToVarnelLabel extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const label of textLabels(presentation)) label.decorationId ??= 'NO_DECORATION';
    return presentation;
  }

  reversePresentation(presentation: Before): Before {
    for (const label of textLabels(presentation)) delete label.decorationId;
    return presentation;
  }
}

/** Without the labels of calendars. */
function textLabels(presentation: Before): Component[] {
  const components = [...slideComponents(presentation), ...globalComponents(presentation)];
  return components.filter(({ type }) => type === 'varnelLabel');
}
