import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { GetThemeProcess } from '@/engine/operations/processes/GetThemeProcess';
import type { EditorApi } from '@/engine/ports/EditorApi';

/**
 * Finds the words that came with the theme of a project that was opened again, since documents don't tell them from those
 * that the customer wrote. Where the theme's design can't be had, all of them count as written.
 */
export async function markReadyMadeTexts(
  { presentation, project, productFamily }: EditorSegments,
  editorApi: EditorApi,
): Promise<void> {
  const labels = getLabels(presentation).filter((label) => !label.isEmpty() && label.readyMadeText === null);
  if (labels.length === 0) return;
  const design = await GetThemeProcess.getPresentation(project, productFamily, editorApi).catch(() => undefined);
  if (!design) return;
  const texts = new Map(getLabels(design).map(({ id, text }) => [id, text]));
  const allTexts = new Set(texts.values());
  for (const label of labels) {
    // Those of copied pages have ids of their own.
    const isReadyMade = texts.has(label.id) ? texts.get(label.id) === label.text : allTexts.has(label.text);
    label.readyMadeText = isReadyMade ? label.text : '';
  }
}

const getLabels = (presentation: PresentationModel): VarnelLabelData[] =>
  presentation.getAllComps({ ofType: SlideCompType.VARNEL_LABEL });
