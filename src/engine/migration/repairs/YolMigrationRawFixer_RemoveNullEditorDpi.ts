import { YolMigrationRawFixerBase, type RawPresentation } from './YolMigrationRawFixerBase';

export class YolMigrationRawFixer_RemoveNullEditorDpi extends YolMigrationRawFixerBase {
  readonly name = 'YolMigrationRawFixer_RemoveNullEditorDpi';

  fixPresentation(presentation: RawPresentation): RawPresentation {
    if (presentation.editorDpi === null) delete presentation.editorDpi;
    return presentation;
  }
}
