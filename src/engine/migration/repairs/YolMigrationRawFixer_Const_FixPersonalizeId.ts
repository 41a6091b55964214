import { forEachSlideComponent, YolMigrationRawFixerBase, type RawPresentation } from './YolMigrationRawFixerBase';

export class YolMigrationRawFixer_Const_FixPersonalizeId extends YolMigrationRawFixerBase {
  readonly name = 'YolMigrationRawFixer_Const_FixPersonalizeId';

  fixPresentation(presentation: RawPresentation): RawPresentation {
    forEachSlideComponent(presentation, (component) => {
      if (typeof component.personalizeId !== 'string') component.personalizeId = '';
    });
    return presentation;
  }
}
