import { forEachComponent, YolMigrationRawFixerBase, type RawPresentation } from './YolMigrationRawFixerBase';

/** Texts are drawn from the top of their box only. */
export class YolMigrationRawFixer_OverrideVarnelLabelTextVerticalAlign extends YolMigrationRawFixerBase {
  readonly name = 'YolMigrationRawFixer_OverrideVarnelLabelTextVerticalAlign';

  fixPresentation(presentation: RawPresentation): RawPresentation {
    forEachComponent(presentation, (component) => {
      if (component.type === 'varnelLabel') component.verticalAlign = 'top';
    });
    return presentation;
  }
}
