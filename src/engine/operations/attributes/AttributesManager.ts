/*
 * Changes an attribute of an open project, for the project as a whole or for chosen prints. The
 * project-wide way sets the value on a copied product family, fetches the parameters for the
 * resulting selection and compares old with new: either reload builds new documents, or the given
 * ones are updated in place. The way for prints gathers the combinations that the slides need,
 * fetches them together and hands the moves to PrintsChangeAttributeForSlidesActions. Both
 * calculate the workspace rectangles once the new parameters are in and before slides are adapted.
 * SM.assets is shared state, so reload keeps a copy to put back after a failure.
 */
import { BindArray } from '@/engine/base/BindArray';
import { BindUtil } from '@/engine/base/BindUtil';
import { ObjectUtil } from '@/engine/base/ObjectUtil';
import { AttributeId } from '@/engine/constants/AttributeId';
import { ProductType } from '@/engine/constants/ProductType';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { ContentImageImageRectActions } from '@/engine/geometry/ContentImageImageRectActions';
import { AttributeActions } from '@/engine/lookup/AttributeActions';
import { AttributesUtil, type AttributeValues } from '@/engine/lookup/AttributesUtil';
import { ProjectParamsUtil } from '@/engine/lookup/ProjectParamsUtil';
import { SingleParamsProjectAttributesUtil } from '@/engine/lookup/SingleParamsProjectAttributesUtil';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { EditorTypeUtil } from '@/engine/model/product/EditorTypeUtil';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import type { ProjectParamsData } from '@/engine/model/project/ProjectParamsData';
import { AdaptPresentationActions } from '@/engine/operations/adaptation/AdaptPresentationActions';
import { markReadyMadeTexts } from '@/engine/operations/adaptation/markReadyMadeTexts';
import { MergeThemeStrategyActions } from '@/engine/operations/adaptation/MergeThemeStrategyActions';
import { MobileSlideUtil } from '@/engine/operations/pages/MobileSlideUtil';
import { MobileUtil } from '@/engine/operations/pages/MobileUtil';
import { GetThemeProcess } from '@/engine/operations/processes/GetThemeProcess';
import { ListAllAssetsProcess } from '@/engine/operations/processes/ListAllAssetsProcess';
import { AutoScaleStrategyUtil } from '@/engine/operations/scaling/AutoScaleStrategyUtil';
import type { EditorApi } from '@/engine/ports/EditorApi';
import { SM } from '@/engine/settings/SM';
import { AttributesChangeDetectionUtil } from './AttributesChangeDetectionUtil';
import { AttributesManagerUtil } from './AttributesManagerUtil';
import { EditorParamsProcess } from './EditorParamsProcess';
import { PagesSettingsUtil } from './PagesSettingsUtil';
import { PrintsChangeAttributeForSlidesActions, type PrintChange } from './PrintsChangeAttributeForSlidesActions';

/** How long a change of the theme waits for the design of the old one, once the new one is there. In milliseconds. */
const LONGEST_WAIT = 5000;

/**
 * Gives an open project another value of an attribute. All that must be fetched comes first, and the work is done on
 * copies: after a failure the given documents and the asset catalogue are as they were.
 */
export class AttributesManager {
  /** Yields nothing when the slides stay as they are; the given documents then carry the new choice. */
  async setSelectedValueForProjectAndReload(
    attributeId: string,
    valueId: string,
    segments: EditorSegments,
    editorApi: EditorApi,
  ): Promise<EditorSegments | undefined> {
    const productFamily = BindUtil.cloneAFDataObject(segments.productFamily);
    // Reads the copied family anew at each call, so the same function gives the selection before
    // and after the value is set.
    const getSelection = () =>
      SingleParamsProjectAttributesUtil.getSelectedOrWithdrawnAttributes(productFamily, segments.project);
    const before = getSelection();
    AttributeActions.setSelectedValue(attributeId, valueId, productFamily);
    const selection = getSelection();
    // Choosing the value that is already selected ends here, before any request, with the given
    // documents untouched.
    if (areEqual(before, selection)) return undefined;

    // The project as a whole has one combination, so one set comes back; a missing one makes
    // requireParams throw, while nothing given has changed yet.
    const [params] = await EditorParamsProcess.requireParams([selection], productFamily.id, editorApi);
    // The old project is copied too, because rectangles are calculated for it below. Old and new
    // can then each be measured in their own format.
    const oldProject = BindUtil.cloneAFDataObject(segments.project);
    const project = withParams(oldProject, params!);
    const appModels = { ...segments, productFamily, project };
    MobileUtil.calculateWorkspaceRects({ ...segments, project: oldProject });
    MobileUtil.calculateWorkspaceRects(appModels);

    const changed = AttributesChangeDetectionUtil.detectChangedAttributes(before, selection, productFamily);
    const hasOtherBorder = before[AttributeId.BORDER] !== selection[AttributeId.BORDER];
    // These four kinds of change need the slides adapted. A border value that alters none of them
    // goes on below, where the slides are kept and only the crops are fitted.
    if (changed.theme || changed.workspace || changed.skin || changed.pagesSettings) {
      const reloaded = await reload(appModels, { ...segments, project: oldProject }, changed, editorApi);
      if (hasOtherBorder) fitCropsToBorder(reloaded);
      return reloaded;
    }
    // Without a reload appModels still holds the given presentation, so the crops change in the
    // caller's own document.
    if (hasOtherBorder) fitCropsToBorder(appModels);
    // The fetched set replaces the whole old list, so its slide copies must match the slides
    // before the given project receives it.
    MobileSlideUtil.syncSlideCopiesWithSlides(project, segments.presentation);
    segments.project.params = project.params;
    // So far only the copied family knows the choice, so it is repeated on the given one, after
    // the fetch has succeeded.
    AttributeActions.setSelectedValue(attributeId, valueId, segments.productFamily);
    return undefined;
  }

  /** For prints, each of which has a combination of its own. The family's selection stays. */
  async setSelectedValueForSlides(
    slideIds: readonly string[],
    attributeId: string,
    valueId: string,
    segments: EditorSegments,
    editorApi: EditorApi,
  ): Promise<EditorSegments> {
    const project = BindUtil.cloneAFDataObject(segments.project);
    // Keyed by the old parameter set, so prints that share a set also share one new combination.
    // With two prints on set P and one on set Q, two combinations are requested for three changes.
    const combinations = new Map<ProjectParamsData, AttributeValues>();
    const changes: PrintChange[] = [];
    for (const slideId of slideIds) {
      const params = ProjectParamsUtil.getParamsForSlide(slideId, project);
      // A slide without parameters, or one that has the value already, is left out.
      if (!params || params.attributeValues[attributeId] === valueId) continue;
      const newAttributeValues = combinations.get(params) ?? { ...params.attributeValues, [attributeId]: valueId };
      combinations.set(params, newAttributeValues);
      // Taken from the copied project, so moving it to another set later leaves the caller's
      // project alone.
      const slideCopy = params.slideCopiesAF.findWhere({ slideId })!;
      changes.push({ oldAttributeValues: params.attributeValues, newAttributeValues, slideCopy });
    }
    const familyId = segments.productFamily.id;
    // Those that the project has already stay empty, and go with the other empty ones.
    project.params.pushArray(await EditorParamsProcess.requireParams([...combinations.values()], familyId, editorApi));

    // The presentation is copied only once the parameters are there. The rectangles must know the
    // new sets before the prints are changed, since each print is measured in its old and its new
    // format.
    const appModels = { ...segments, project, presentation: BindUtil.cloneAFDataObject(segments.presentation) };
    MobileUtil.calculateWorkspaceRects(appModels);
    await PrintsChangeAttributeForSlidesActions.applyChangedParamsToSlides(changes, appModels);
    return appModels;
  }
}

type Changed = ReturnType<typeof AttributesChangeDetectionUtil.detectChangedAttributes>;

/** Brings the presentation, or that of a new theme with the customer's photos, into line with the new parameters. */
async function reload(
  appModels: EditorSegments,
  oldModels: EditorSegments,
  changed: Changed,
  editorApi: EditorApi,
): Promise<EditorSegments> {
  const { productFamily, project } = appModels;
  const isPrints = EditorTypeUtil.isPrints(productFamily);
  // The detected change says only that the attribute can alter the theme; the flags say whether
  // another design really came. Without one, the customer's slides are kept and adapted.
  const [themeChanged, coverThemeChanged, blockThemeChanged] = changed.theme
    ? AttributesManagerUtil.getThemeChangedFlag(appModels, oldModels.project)
    : [false, false, false];
  const hasNewTheme = themeChanged || coverThemeChanged || blockThemeChanged;
  const isPhotobook = productFamily.productType === ProductType.PHOTOBOOK;
  const themeFlags = { themeChanged, coverThemeChanged, blockThemeChanged };
  // A photobook's design is fetched as one presentation, so cover and block both count as
  // downloaded even if one changed. With only blockThemeChanged true, the flags are false, true,
  // true.
  const downloadFlags = {
    themeDownloaded: hasNewTheme && !isPhotobook,
    coverThemeDownloaded: hasNewTheme && isPhotobook,
    blockThemeDownloaded: hasNewTheme && isPhotobook,
  };

  // Must be copied before the new assets are listed, or there would be nothing to go back to.
  const assetsBefore = ObjectUtil.shallowClone(SM.assets);
  try {
    // Started without waiting, so that it runs while the new design is being fetched.
    const marking = hasNewTheme ? markReadyMadeTexts(oldModels, editorApi) : undefined;
    const presentation = hasNewTheme
      ? await GetThemeProcess.getPresentation(project, productFamily, editorApi)
      : BindUtil.cloneAFDataObject(oldModels.presentation);
    if (hasNewTheme) {
      // The merge reads the old models, so the marks should be there first. If marking takes 7000
      // ms and the design 1000 ms, work goes on 5000 ms after the design came, with the marks made
      // so far.
      await Promise.race([marking, MobileUtil.sleep(LONGEST_WAIT)]);
      await ListAllAssetsProcess.listAssets(presentation, project, editorApi);
    }
    const newModels = { ...appModels, presentation };

    // Prints get neither metric positioning nor a theme merge. The flag with the long name is true
    // only if an attribute that alters the page settings was changed, the design stayed and the
    // limits came out equal; missing limits make it false.
    await AdaptPresentationActions.adaptPresentation({
      appModels: newModels,
      oldProjectData: oldModels.project,
      // Without a new theme both are one object, or every component would count as another one.
      oldPresentation: hasNewTheme ? oldModels.presentation : presentation,
      autoscaleStrategiesData: AutoScaleStrategyUtil.generateAutoScaleStrategyData(
        { ...themeFlags, ...downloadFlags },
        newModels,
      ),
      applyMetricPositioning: !isPrints,
      mergeThemeFn: isPrints
        ? null
        : () => MergeThemeStrategyActions.mergeForWebUserEditor({ ...themeFlags, oldAppModels: oldModels }, newModels),
      switchSlideOrderInCalendars: themeChanged && productFamily.productType === ProductType.CALENDAR,
      reloadingProjectInsideEditorWhenThemeAndThemeDesignDoesntChangeAndWorkspaceDoes:
        changed.pagesSettings &&
        !hasNewTheme &&
        PagesSettingsUtil.arePageSettingsEqual(oldModels.project.pagesSettings, project.pagesSettings),
      isNewProjectCreatedFromTheme: !MobileSlideUtil.isPhotoCountControlMode(productFamily),
    });
    return { productFamily, project, presentation, assets: SM.assets };
  } catch (error) {
    // Writes the earlier entries back into the same object, so whoever holds a reference to the
    // catalogue sees them too. The error goes on to the caller.
    Object.assign(SM.assets, assetsBefore);
    throw error;
  }
}

/** Where the photos go on round the edges from now on, they need room for that. */
function fitCropsToBorder(appModels: EditorSegments): void {
  const images = appModels.presentation.getAllComps<ContentImageData>({ ofType: SlideCompType.CONTENT_IMAGE });
  for (const image of images) {
    // A slot without a photo has no crop and is skipped; for the others the present crop is the
    // starting point.
    if (image.fileData) ContentImageImageRectActions.fixImageRectInImage(image, image.imageRect, true, appModels);
  }
}

/**
 * The number of keys is compared as well, so a selection that gained or lost an attribute counts
 * as changed: one key against two is unequal, even if the shared value is the same.
 */
function areEqual(a: AttributeValues, b: AttributeValues): boolean {
  return AttributesUtil.areAttributeValuesEqual(a, b) && Object.keys(a).length === Object.keys(b).length;
}

/**
 * Leaves the project passed in as it is and gives the copy a list with this one set, whatever
 * number it had before.
 */
function withParams(project: ProjectData, params: ProjectParamsData): ProjectData {
  const changed = BindUtil.cloneAFDataObject(project);
  changed.params = new BindArray([params]);
  return changed;
}
