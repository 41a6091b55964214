import { YolMigrationRawFixerBase, type RawPresentation } from './YolMigrationRawFixerBase';

export class YolMigrationRawFixer_RemoveNullsFromUserCelebrations extends YolMigrationRawFixerBase {
  readonly name = 'YolMigrationRawFixer_RemoveNullsFromUserCelebrations';

  fixPresentation(presentation: RawPresentation): RawPresentation {
    const fields = presentation.additionalFields;
    if (!fields?.userCelebrations) return presentation;
    const celebrations = fields.userCelebrations.filter((celebration) => celebration !== null);
    if (celebrations.length < fields.userCelebrations.length) {
      fields.userCelebrations = celebrations;
      this.log('Removed null userCelebrations.');
    }
    return presentation;
  }
}
