import { forEachComponent, YolMigrationRawFixerBase, type RawPresentation } from './YolMigrationRawFixerBase';

/** Texts can't be justified any more. */
export class YolMigrationRawFixer_OverrideVarnelLabelTextAlignJustify extends YolMigrationRawFixerBase {
  readonly name = 'YolMigrationRawFixer_OverrideVarnelLabelTextAlignJustify';

  fixPresentation(presentation: RawPresentation): RawPresentation {
    forEachComponent(presentation, (component) => {
      if (component.type === 'varnelLabel' && component.textAlign === 'justify') component.textAlign = 'left';
    });
    return presentation;
  }
}
