import type { BindArray } from '@/engine/base/BindArray';
import { BindUtil } from '@/engine/base/BindUtil';
import type { AttributeValues } from '@/engine/lookup/AttributesUtil';
import { ProjectParamsUtil } from '@/engine/lookup/ProjectParamsUtil';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import type { ProjectParamsData } from '@/engine/model/project/ProjectParamsData';
import type { EditorApi } from '@/engine/ports/EditorApi';
import { cacheProjectParams } from '@/engine/settings/cacheProjectParams';
import { SM } from '@/engine/settings/SM';

export class EditorParamsProcess {
  /** One set a combination, in order; null for those that the answer lacks. Each is fetched once in the app's life. */
  static async getAndCacheParamsForSelectedAttributes(
    combinations: readonly AttributeValues[],
    productFamilyId: string,
    editorApi: EditorApi,
  ): Promise<(ProjectParamsData | null)[]> {
    // Families share the ids of attributes and values, but not what these stand for.
    const ofFamily = SM.cachedParams.filter((cached) => cached.productFamilyId === productFamilyId);
    const { params, missingAttributeValues } = ProjectParamsUtil.getCachedParamsForSelectedAttributes(
      combinations,
      ofFamily,
    );
    if (missingAttributeValues.length > 0) {
      const { data } = await editorApi.getProjectParams(productFamilyId, missingAttributeValues);
      cacheProjectParams(params, BindUtil.initDeserializedObject<BindArray<ProjectParamsData>>(data), productFamilyId);
    }
    return params;
  }

  /** As above, for changes that can't go on without one of them. */
  static async requireParams(
    combinations: readonly AttributeValues[],
    productFamilyId: string,
    editorApi: EditorApi,
  ): Promise<ProjectParamsData[]> {
    const sets = await EditorParamsProcess.getAndCacheParamsForSelectedAttributes(
      combinations,
      productFamilyId,
      editorApi,
    );
    return sets.map((params, i) => {
      if (params) return params;
      throw new Error(`The back end sent no parameters for ${JSON.stringify(combinations[i])}`);
    });
  }

  /**
   * Gives a stored project the page limits of today, by which the shop takes its order. They are asked of the back end
   * itself: what is remembered may be days old. Limits that don't come stay as they are.
   */
  static async renewPagesSettings(
    { params }: ProjectData,
    productFamilyId: string,
    editorApi: EditorApi,
  ): Promise<void> {
    try {
      const combinations = params.map(({ attributeValues }) => attributeValues);
      const { data } = await editorApi.getProjectParams(productFamilyId, combinations);
      const sets = BindUtil.initDeserializedObject<BindArray<ProjectParamsData>>(data);
      for (const own of params) {
        own.pagesSettings =
          ProjectParamsUtil.getCachedParams(own.attributeValues, sets)?.pagesSettings ?? own.pagesSettings;
      }
    } catch {
      // The project can be edited all the same.
    }
  }
}
