import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';

/** A repair pass. It mends the document in place and keeps nothing of it; one instance serves all documents. */
export abstract class YolMigrationFixerBase<Document> {
  /** The class name, spelled out since release builds rename classes. It names the pass in reports. */
  abstract readonly name: string;

  abstract fixPresentation(presentation: Document): Document;

  protected log(text: string): void {
    YolEditorEventLogger.handleEvent({ event: text, level: 'log', trackAsError: true });
  }
}
