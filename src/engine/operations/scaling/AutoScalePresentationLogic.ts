/*
 * Chooses, for one slide, whether its old sizes come from the theme's design pages or from the
 * project before the change, and passes the models and options on unaltered.
 */
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { SlideRecord } from './AutoScaleActions';
import type { AutoScaleConfig } from './AutoScaleConfig';
import { type AutoScaleOptions, AutoScaleSlideActions } from './AutoScaleSlideActions';
import { AutoScaleMethod } from './AutoScaleMethod';

export class AutoScalePresentationLogic {
  static executeSlideStrategy(
    method: AutoScaleMethod,
    config: AutoScaleConfig,
    record: SlideRecord,
    appModels: EditorSegments,
    options: AutoScaleOptions = {},
  ): void {
    if (method === AutoScaleMethod.FROM_THEME_DESIGN_WORKSPACE_TO_PROJECT_WORKSPACE) {
      AutoScaleSlideActions.scaleFromThemeDesignWorkspaceToProjectWorkspace(record, config, options, appModels);
    } else if (method === AutoScaleMethod.FROM_OLD_TO_NEW_PROJECT_SIZES) {
      // There is no final else: a method that matches neither branch leaves the slide as it is.
      AutoScaleSlideActions.scaleFromOldToNewProjectSizes(record, config, options, appModels);
    }
  }
}
