/*
 * Rebuilds an editor session from plain stored records. The records are migrated first, then
 * turned into model objects, supplied with their assets, fitted to the current product and handed
 * back as one set of segments. These steps work on the same documents in place, so their order
 * matters. Themed prints additionally get a template slide when the project holds none.
 */
import { BindUtil } from '@/engine/base/BindUtil';
import { SG } from '@/engine/base/SG';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { EditorTypeUtil } from '@/engine/model/product/EditorTypeUtil';
import type { ProductData } from '@/engine/model/product/ProductData';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import { AddRemoveComponentAction } from '@/engine/operations/components/AddRemoveComponentAction';
import type { EditorApi } from '@/engine/ports/EditorApi';
import { SM } from '@/engine/settings/SM';
import { VarnelSettingsUtil } from '@/engine/settings/VarnelSettingsUtil';
import { GetThemeProcess } from './GetThemeProcess';
import { ListAllAssetsProcess } from './ListAllAssetsProcess';
import { MigrateEditorSegmentsProcess } from './MigrateEditorSegmentsProcess';
import { MigratorUtil, type PlainEditorSegments } from './MigratorUtil';
import { withStoredPhotoSizes } from './withStoredPhotoSizes';

/** Turns a stored project back into live documents, up to date with the app and with the product. */
export class YolOpenProjectAndPresentation {
  /** The plain presentation is replaced by the migrated one. */
  static async open(segments: PlainEditorSegments, editorApi: EditorApi): Promise<EditorSegments> {
    // Nothing is returned here: the migration works on `segments` itself, so the records must not
    // be read into objects before it is done.
    await MigratorUtil.migratePlainEditorSegments(segments);
    const appModels = readSegments(segments);
    const { productFamily, project, presentation } = appModels;
    // Before the content is fitted to its pages: the crop of a background depends on the size of its picture.
    await ListAllAssetsProcess.listAssets(presentation, project, editorApi);
    // The migration runs as a callback because the app can't look up the photos of a project that
    // isn't open yet. Crops are computed meanwhile with the sizes that the project itself stores.
    await withStoredPhotoSizes(project, () => YolOpenProjectAndPresentation.migrateEditorSegments(appModels));

    VarnelSettingsUtil.applyExtraParamsToVarnelSettings(productFamily, SG.storeName ?? '');
    // A stored template spares the download, so a second opening of the same prints asks for no
    // theme.
    if (EditorTypeUtil.isThemedPrints(productFamily) && !YolOpenProjectAndPresentation.hasProjectCachedSlide(project)) {
      const design = await GetThemeProcess.getPresentation(project, productFamily, editorApi);
      GetThemeProcess.cacheSlideForThemedPrints(project, design);
    }
    AddRemoveComponentAction.updateAfterComponentsAddedOrRemoved([], appModels);
    // The same object as `SM.assets`, not a copy: an asset added there later is seen through these
    // segments too.
    return { ...appModels, assets: SM.assets };
  }

  static openFromCloud(segments: PlainEditorSegments, editorApi: EditorApi): Promise<EditorSegments> {
    return YolOpenProjectAndPresentation.open(segments, editorApi);
  }

  static hasProjectCachedSlide({ projectSave }: ProjectData): boolean {
    return !!projectSave.extraData.cachedSlideForThemedPrints;
  }

  static migrateEditorSegments(appModels: EditorSegments): Promise<void> {
    return MigrateEditorSegmentsProcess.migrate(appModels);
  }
}

function readSegments({ product, productFamily, project, presentation }: PlainEditorSegments): EditorSegments {
  // The product may be absent and then stays so, while the other three records are required.
  return {
    product: product && BindUtil.initDeserializedObject<ProductData>(product),
    productFamily: BindUtil.initDeserializedObject<ProductFamily>(productFamily),
    project: BindUtil.initDeserializedObject<ProjectData>(project),
    presentation: BindUtil.initDeserializedObject<PresentationModel>(presentation),
  };
}
