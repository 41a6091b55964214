/*
 * Gathers the assets that an opened presentation needs in a separate catalogue and then moves the
 * lists into the global one. Backgrounds and clip art are requested by id, and only those that the
 * presentation uses and the catalogue lacks; layouts are requested by the tags of the project's
 * themes. All requests are finished before the global catalogue is touched.
 */
import { AssetCategoryList } from '@/engine/assets/AssetCategoryList';
import { AssetsManager } from '@/engine/assets/AssetsManager';
import { AssetsModel } from '@/engine/assets/AssetsModel';
import { BindArray } from '@/engine/base/BindArray';
import { BindUtil } from '@/engine/base/BindUtil';
import { AssetCategory } from '@/engine/constants/AssetCategory';
import { ThemeUtil } from '@/engine/lookup/ThemeUtil';
import type { LayoutAssetData } from '@/engine/model/document/LayoutAssetData';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { AssetData } from '@/engine/model/project/AssetData';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import type { EditorApi } from '@/engine/ports/EditorApi';
import { SM } from '@/engine/settings/SM';

type CategoryListedByIds = typeof AssetCategory.BACKGROUND | typeof AssetCategory.CLIPART;

/** Fills the catalogue with what a presentation uses and with the layouts that the project's themes offer. */
export class ListAllAssetsProcess {
  /**
   * The lists change together, and only when every answer is there: after a failed request the open project keeps its
   * backgrounds. Fonts belong to the app and stay.
   */
  static async listAssets(
    presentation: PresentationModel,
    project: ProjectData | null | undefined,
    editorApi: EditorApi,
  ): Promise<void> {
    const listed = new AssetsModel();
    // Goes first, as the loop below requests only what `listed` still lacks.
    new AssetsManager(listed).addAndClearPreSavedAssetsFromPresentation(presentation);
    for (const category of [AssetCategory.BACKGROUND, AssetCategory.CLIPART] as const) {
      await ListAllAssetsProcess.listOnlyUsedInPresentationAssets(category, presentation, editorApi, listed);
    }
    if (project) listed.layout = await ListAllAssetsProcess.listLayouts(project, editorApi);
    else listed.layout = SM.assets.layout;

    for (const category of [...AssetCategoryList.allCategoriesWithAssetsUse, AssetCategory.LAYOUT] as const) {
      // Puts new list objects in place rather than refilling the old ones, so a reference taken
      // earlier still points to the former list. There is no await in this loop, so no other code
      // runs between two categories.
      Object.assign(SM.assets, { [category]: listed[category] });
    }
  }

  /** Adds those that the catalogue lacks. */
  static async listOnlyUsedInPresentationAssets(
    category: CategoryListedByIds,
    presentation: PresentationModel,
    editorApi: EditorApi,
    catalogue: AssetsModel = SM.assets,
  ): Promise<void> {
    const manager = new AssetsManager(catalogue);
    const missing = manager.getMissingAssets(presentation).get(category);
    // Nothing missing means no request.
    if (!missing) return;
    const list = ListAllAssetsProcess.getApiMethodForListingByIds(category, editorApi);
    const { data } = await list([...missing.keys()]);
    manager.addAssets(BindUtil.initDeserializedObject<BindArray<AssetData>>(data), category);
  }

  static getApiMethodForListingByIds(
    category: CategoryListedByIds,
    editorApi: EditorApi,
  ): EditorApi['getBackgrounds' | 'getClipArtsByIds'] {
    return category === AssetCategory.BACKGROUND
      ? (ids) => editorApi.getBackgrounds(ids)
      : (ids) => editorApi.getClipArtsByIds(ids);
  }

  /** None for themes that name no layout tag. */
  static async listLayouts(project: ProjectData, editorApi: EditorApi): Promise<BindArray<LayoutAssetData>> {
    const layouts = new BindArray<LayoutAssetData>();
    const tags = ThemeUtil.getAllThemeTags(AssetCategory.LAYOUT, project);
    // Without tags there is nothing to ask for, and the empty list is the answer.
    if (tags.length === 0) return layouts;
    const { data } = await editorApi.getLayouts(tags.map(({ id }) => id));
    return BindUtil.initDeserializedObject(data, layouts);
  }
}
