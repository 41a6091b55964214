/*
 * Fetches the stored designs of a project's themes, migrates them and turns them into a
 * presentation model. A photobook has two designs, cover and block, which are merged as plain
 * documents before the model is made; other themed products have one. Each design passes through
 * the same fetch, which also sizes the project's pages because migration measures on them. For
 * themed prints a second step, run on the finished presentation, stores the first slide as a
 * template and empties the slides.
 */
import { BindUtil } from '@/engine/base/BindUtil';
import { ProductType } from '@/engine/constants/ProductType';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { PresentationIdsUtil } from '@/engine/geometry/PresentationIdsUtil';
import { G } from '@/engine/migration/G';
import type { StoredDocument } from '@/engine/migration/tools/MigrationToolBase';
import { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { ApiUtil } from '@/engine/model/product/ApiUtil';
import { EditorTypeUtil } from '@/engine/model/product/EditorTypeUtil';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import { isRecord } from '@/engine/model/product/replyRecords';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import type { ThemeData } from '@/engine/model/project/ThemeData';
import { AddRemoveComponentAction } from '@/engine/operations/components/AddRemoveComponentAction';
import { ProjectActions } from '@/engine/operations/pages/ProjectActions';
import type { EditorApi } from '@/engine/ports/EditorApi';

type ThemedProject = Pick<EditorSegments, 'project' | 'productFamily'>;

/** Makes a presentation from the designs of the project's themes. */
export class GetThemeProcess {
  static async getPresentation(
    project: ProjectData,
    productFamily: ProductFamily,
    editorApi: EditorApi,
  ): Promise<PresentationModel> {
    const { productType } = productFamily;
    // Prints without a theme have no design to fetch, so they start with an empty presentation and
    // no request is made.
    if (productType === ProductType.PRINTS && !EditorTypeUtil.isThemedPrints(productFamily)) {
      return new PresentationModel();
    }
    const design = await (productType === ProductType.PHOTOBOOK
      ? GetThemeProcess.getThemeForPhotobook({ project, productFamily }, editorApi)
      : GetThemeProcess.getThemeForProject({ project, productFamily }, editorApi));
    const presentation = BindUtil.initDeserializedObject<PresentationModel>(design);
    for (const label of presentation.getAllComps<VarnelLabelData>({ ofType: SlideCompType.VARNEL_LABEL })) {
      // Copied before anything else works on the model, so it holds the text that the design came
      // with.
      label.readyMadeText = label.text;
    }
    return presentation;
  }

  /**
   * Not async: a missing theme throws at once instead of rejecting the promise. Within
   * `getPresentation` both end as a rejection.
   */
  static getThemeForProject(segments: ThemedProject, editorApi: EditorApi): Promise<StoredDocument> {
    return fetchDesign(requireTheme(segments.project.theme), segments, editorApi);
  }

  static async getThemeForPhotobook(segments: ThemedProject, editorApi: EditorApi): Promise<StoredDocument> {
    const coverTheme = requireTheme(segments.project.coverTheme);
    // Both themes are checked before the first request, so a project without a block theme fails
    // without fetching its cover.
    const blockTheme = requireTheme(segments.project.blockTheme);
    const cover = await fetchDesign(coverTheme, segments, editorApi);
    return GetThemeProcess.mergeCoverWithBlock(cover, await fetchDesign(blockTheme, segments, editorApi));
  }

  /** The cover's document with the slides of both, and the fonts of both. */
  static mergeCoverWithBlock(cover: StoredDocument, block: StoredDocument): StoredDocument {
    const coverSlides = listOf(cover.slides);
    if (coverSlides.length === 0) throw new Error('Cover theme has no slides');
    const blockSlides = listOf(block.slides);
    // Must come before the merge, while it is still known which slides belong to which design. It
    // changes the block's records in place, and the cover keeps its ids.
    renewSharedIds(coverSlides, blockSlides);
    // A shallow copy: the cover document keeps its own slide list, but the slide records are
    // shared. Of the block, only slides and fonts are taken over.
    const merged: StoredDocument = { ...cover, slides: [...coverSlides, ...blockSlides] };
    const blockFonts = isRecord(block.additionalFields) ? listOf(block.additionalFields.fontAssetData) : [];
    if (blockFonts.length > 0 && isRecord(cover.additionalFields)) {
      // Cover fonts come first, and a font that both designs list appears twice.
      const fontAssetData = [...listOf(cover.additionalFields.fontAssetData), ...blockFonts];
      merged.additionalFields = { ...cover.additionalFields, fontAssetData };
    }
    return merged;
  }

  /** Themed prints start without slides: each print becomes a copy of the design's first one. */
  static adaptPresentationForThemedPrints(appModels: EditorSegments): void {
    const { project, presentation } = appModels;
    // Collected before the slides are cleared, because the update at the end needs the components
    // that were removed. Caching the first slide must also come before the clearing, and the
    // removal of slide copies after it, when no copy has a slide any more.
    const components = presentation.getAllComps();
    GetThemeProcess.cacheSlideForThemedPrints(project, presentation);
    presentation.slides.clear();
    ProjectActions.removeSlideCopiesWithoutSlide(project, presentation);
    AddRemoveComponentAction.updateAfterComponentsAddedOrRemoved(components, appModels);
  }

  static cacheSlideForThemedPrints({ projectSave }: ProjectData, { slides }: PresentationModel): void {
    const template = slides.get(0);
    // A clone, so that the template is a separate object from the slide that is about to be
    // removed. Without slides an earlier template stays.
    if (template) projectSave.extraData.cachedSlideForThemedPrints = BindUtil.cloneAFDataObject(template);
  }
}

function requireTheme(theme: ThemeData | null): ThemeData {
  // A theme with an empty `jsonUrl` counts as missing too, since there would be nothing to fetch.
  if (!theme?.jsonUrl) throw new Error('No theme in project');
  return theme;
}

async function fetchDesign(theme: ThemeData, segments: ThemedProject, editorApi: EditorApi): Promise<StoredDocument> {
  const { data } = await editorApi.getPresentation(theme.jsonUrl);
  const design = ApiUtil.simplifyPresentationModelResponse(data);
  // Has to precede the migration, which measures old designs on these pages.
  sizePages(segments);
  return G.yolMigrationTool.migratePresentation(design, { ...segments });
}

/** Old designs are migrated by measuring them on the pages that they were drawn for, in pixels. */
function sizePages({ project, productFamily }: ThemedProject): void {
  const { workspace, coverWorkspace, blockWorkspace, theme, coverTheme, blockTheme } = project;
  // A project has either one theme or a cover and a block theme, so some entries are empty, and
  // the loop skips them.
  const designWorkspaces = [theme, coverTheme, blockTheme].map((each) => each?.designWorkspace);
  for (const sized of [workspace, coverWorkspace, blockWorkspace, ...designWorkspaces]) {
    sized?.pages.forEach((page) => page.initSizeRects(sized.splitType, productFamily.dpi));
  }
}

/** Where one design was copied from the other. Of two components with one id, the next opening would keep only the first. */
function renewSharedIds(coverSlides: readonly unknown[], blockSlides: readonly unknown[]): void {
  // With the ids a and b in the cover and b and c in the block, only the block's b is renewed.
  const known = new Set(listIdentified(coverSlides).map(({ id }) => id));
  PresentationIdsUtil.regenerateComponentsIds(listIdentified(blockSlides).filter(({ id }) => known.has(id)));
}

/** The slides, their components and their backgrounds. */
function listIdentified(slides: readonly unknown[]): Record<string, unknown>[] {
  // Stored documents are unchecked JSON, so entries that are not records are passed over at both
  // levels. Records without an id are left out as well; otherwise two of them would seem to share
  // one.
  return slides
    .filter(isRecord)
    .flatMap((slide) => [
      slide,
      ...listOf(slide.components),
      ...(isRecord(slide.background) ? Object.values(slide.background) : []),
    ])
    .filter(isRecord)
    .filter(({ id }) => id);
}

function listOf(value: unknown): unknown[] {
  return Array.isArray(value) ? value : [];
}
