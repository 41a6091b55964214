import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import type { CompData } from '@/engine/model/document/CompData';

interface Placed extends ComponentFrame {
  readonly id: string;
}

/** What every component takes from its document. */
export const readFrame = ({ id, x, y, width, height, rotation, transform }: CompData) => ({
  id,
  x,
  y,
  width,
  height,
  rotation,
  isAlwaysOnTop: transform?.isAlwaysOnTop ?? false,
});

/** Answers the document, with the component's fields and the further ones written into it. */
export const writeDocument = <Document extends CompData>(
  document: Document,
  { id, x, y, width, height, rotation }: Placed,
  fields: Partial<Document>,
): Document => Object.assign(document, { id, x, y, width, height, rotation }, fields);
