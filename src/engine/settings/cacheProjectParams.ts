import type { BindArray } from '@/engine/base/BindArray';
import { BindUtil } from '@/engine/base/BindUtil';
import type { ProjectParamsData } from '@/engine/model/project/ProjectParamsData';
import { SM } from './SM';

/**
 * Fills the empty places with the combinations that the back end sent, which leave their list, and remembers them.
 *
 * The places and the cache hold separate copies: an open project changes its combinations, and the next project must
 * not begin with those changes.
 */
export function cacheProjectParams(
  places: (ProjectParamsData | null)[],
  fetched: Pick<BindArray<ProjectParamsData>, 'shift'>,
  productFamilyId: string,
): void {
  for (let i = 0; i < places.length; i += 1) {
    const params = places[i] ? undefined : fetched.shift();
    if (!params) continue;
    params.productFamilyId = productFamilyId;
    places[i] = BindUtil.cloneAFDataObject(params);
    SM.cachedParams.push(BindUtil.cloneAFDataObject(params));
  }
}
