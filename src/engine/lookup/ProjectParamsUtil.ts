import { BindUtil } from '@/engine/base/BindUtil';
import { EditorTypeUtil } from '@/engine/model/product/EditorTypeUtil';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import type { ProjectParamsData } from '@/engine/model/project/ProjectParamsData';
import { SimpleProjectParamsData } from '@/engine/model/project/SimpleProjectParamsData';
import type { SlideCopyData } from '@/engine/model/project/SlideCopyData';
import type { AttributeValues } from './AttributesUtil';
import { SingleParamsProjectAttributesUtil } from './SingleParamsProjectAttributesUtil';

type MaybeProject = ProjectData | null | undefined;

export interface CachedParams {
  /** One place a combination asked for, empty where the cache has none. */
  params: (ProjectParamsData | null)[];
  missingAttributeValues: AttributeValues[];
}

/** Questions about a project's attribute combinations; where several fit, the first one answers. */
export class ProjectParamsUtil {
  /** The combinations as they go to the back end with an order. */
  static getSimpleProjectParamsForOrder(family: ProductFamily, project: ProjectData): SimpleProjectParamsData[] {
    if (EditorTypeUtil.isPrints(family)) return ProjectParamsUtil.getSimpleProjectParamsFromProject(project);
    const params = project.params.get(0);
    if (!params) throw new Error('The project has no attribute combination');
    const attributeValues = SingleParamsProjectAttributesUtil.getSelectedOrWithdrawnAttributes(family, project);
    return [toSimpleParams(attributeValues, params.getSlideCopiesForServer())];
  }

  static getSimpleProjectParamsFromProject(project: MaybeProject): SimpleProjectParamsData[] {
    return ProjectParamsUtil.convertProjectParamsToSimpleProjectParams(project?.params ?? []);
  }

  static convertProjectParamsToSimpleProjectParams(params: Iterable<ProjectParamsData>): SimpleProjectParamsData[] {
    return Array.from(params, (entry) => toSimpleParams(entry.attributeValues, entry.getSlideCopiesForServer()));
  }

  /** The one combination that a new project is created with. */
  static getSimpleProjectParamsFromProductFamily(family: ProductFamily): SimpleProjectParamsData[] {
    return [toSimpleParams(SingleParamsProjectAttributesUtil.getSelectedAttributes(family), {})];
  }

  static getParamWithAttributes(
    attributeValues: AttributeValues,
    project: MaybeProject,
  ): ProjectParamsData | undefined {
    return ProjectParamsUtil.getCachedParams(attributeValues, project?.params ?? []);
  }

  static getParamsForSlide(slideId: string, project: MaybeProject): ProjectParamsData | undefined {
    return project?.params.find((params) => params.slideCopiesAF.some((copy) => copy.slideId === slideId));
  }

  static getSlideCopyForSlide(slideId: string, project: MaybeProject): SlideCopyData | undefined {
    return ProjectParamsUtil.getParamsForSlide(slideId, project)?.slideCopiesAF.findWhere({ slideId });
  }

  /** The number of prints that the project orders. */
  static getQuantityOfSlideCopies(project: MaybeProject): number {
    const copies = project?.params.map((params) => params.slideCopiesAF.toArray()).flat() ?? [];
    return copies.reduce((sum, copy) => sum + copy.quantity, 0);
  }

  /** Serves combinations from the cache, as copies: a project changes what it holds. */
  static getCachedParamsForSelectedAttributes(
    combinations: Iterable<AttributeValues>,
    cachedParams: Iterable<ProjectParamsData>,
  ): CachedParams {
    const result: CachedParams = { params: [], missingAttributeValues: [] };
    for (const attributeValues of combinations) {
      const cached = ProjectParamsUtil.getCachedParams(attributeValues, cachedParams);
      result.params.push(cached ? BindUtil.cloneAFDataObject(cached) : null);
      if (!cached) result.missingAttributeValues.push(attributeValues);
    }
    return result;
  }

  static getCachedParams(
    attributeValues: AttributeValues,
    cachedParams: Iterable<ProjectParamsData>,
  ): ProjectParamsData | undefined {
    for (const params of cachedParams) {
      if (haveSameEntries(params.attributeValues, attributeValues)) return params;
    }
    return undefined;
  }
}

function toSimpleParams(
  attributeValues: AttributeValues,
  slideCopies: Record<string, number>,
): SimpleProjectParamsData {
  const params = new SimpleProjectParamsData();
  params.attributeValues = { ...attributeValues };
  params.slideCopies = slideCopies;
  return params;
}

function haveSameEntries(a: AttributeValues, b: AttributeValues): boolean {
  const ids = Object.keys(a);
  return ids.length === Object.keys(b).length && ids.every((id) => Object.hasOwn(b, id) && a[id] === b[id]);
}
