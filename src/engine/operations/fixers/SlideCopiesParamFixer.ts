/*
 * Looks up each slide in the project's parameters and adds an order of one copy where none is
 * found. The added entry is found by the next look-up, so a second run changes nothing.
 */
import { ProjectParamsUtil } from '@/engine/lookup/ProjectParamsUtil';
import { ProjectParamsActions } from '@/engine/model/project/ProjectParamsActions';
import { SlideCopyData } from '@/engine/model/project/SlideCopyData';
import { BasePresentationFixer } from './BasePresentationFixer';
import type { FixerResult } from './FixingSummary';

/** Enters slides that no attribute combination orders into the first one, once each. */
export class SlideCopiesParamFixer extends BasePresentationFixer {
  fix(): FixerResult {
    const { presentation, project } = this.getAppModels();
    const params = project.params.get(0);
    // A project without parameters has nowhere to put the orders and is left as it is.
    if (params) {
      for (const { id } of presentation.slides) {
        if (ProjectParamsUtil.getParamsForSlide(id, project)) continue;
        ProjectParamsActions.addSlideCopiesAfToParam(new SlideCopyData(id, 1), params, project);
        this.addToAutofixedItems({ id });
      }
    }
    return this.getResultToReturn();
  }
}
