import { MigrationToolBase } from './MigrationToolBase';
import { layoutComponents, slideComponents } from './walk';

type Component = { type: string; state?: string };
type Before = { slides: { components: Component[] }[] };
type LayoutBefore = { components: Component[] };

export class MigrationTool_59_RemoveLockedStateInContentImages extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    unlockPhotoSlots(slideComponents(presentation));
    return presentation;
  }

  override migrateLayout(layout: LayoutBefore): LayoutBefore {
    unlockPhotoSlots(layoutComponents(layout));
    return layout;
  }
}

function unlockPhotoSlots(components: Component[]): void {
  for (const component of components) {
    if (component.type === 'contentImage' && component.state === 'locked') component.state = 'normal';
  }
}
