import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import type { WorkspacePage } from '@/editor/project/WorkspacePage';
import type { CompData } from '@/engine/model/document/CompData';
import { getPlaceOnPage } from './getPlaceOnPage';

/** What every component takes from its document, and writes back into it. */
export abstract class PlacedComponent<Document extends CompData> implements ComponentFrame {
  id = '';
  x = 0;
  y = 0;
  width = 0;
  height = 0;
  rotation = 0;
  isAlwaysOnTop = false;

  constructor(
    protected readonly originalJson: Document,
    private readonly workspacePage: WorkspacePage | null = null,
  ) {
    this.readFrame(originalJson);
  }

  /** In fractions of the trimmed page. */
  get placeOnPage(): ComponentFrame {
    return getPlaceOnPage(this, this.originalJson, this.workspacePage);
  }

  protected readFrame({ id, x, y, width, height, rotation, transform }: CompData): void {
    Object.assign(this, { id, x, y, width, height, rotation, isAlwaysOnTop: transform?.isAlwaysOnTop ?? false });
  }

  /** Answers the document, with the component's frame and the further fields written into it. */
  protected write(fields: Partial<Document>): Document {
    const { id, x, y, width, height, rotation } = this;
    return Object.assign(this.originalJson, { id, x, y, width, height, rotation }, fields);
  }
}
