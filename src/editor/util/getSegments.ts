import type { EditorSegments } from '@/editor/kinds/EditorSegments';

interface Written<Document> {
  toServerJSON(): Document;
}

/** The view models of the open project. */
export interface SegmentsSource {
  readonly productFamily: Written<EditorSegments['productFamily']> | null;
  readonly product: Written<EditorSegments['product'] | undefined> | null;
  readonly project: Written<EditorSegments['project']> | null;
  readonly presentation: Written<EditorSegments['presentation']> | null;
}

/**
 * The documents of the open project with all that was changed in the editor. They are the view models' own: hand copies
 * to whatever may change them. A document that is not open is missing.
 */
export const getSegments = ({ productFamily, product, project, presentation }: SegmentsSource): EditorSegments =>
  ({
    productFamily: productFamily?.toServerJSON(),
    product: product?.toServerJSON(),
    project: project?.toServerJSON(),
    presentation: presentation?.toServerJSON(),
  }) as EditorSegments;
