import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import type { SimpleProjectParamsData } from '@/engine/model/project/SimpleProjectParamsData';

/** The written form of a presentation, and its index of components. */
export class VarnelPresentationUtil {
  /** The text that a save sends. Enters the project's themes and parameters into the presentation first. */
  static stringifyPresentationForSaveForMobile(
    project: ProjectData,
    presentation: PresentationModel,
    simpleParams: readonly SimpleProjectParamsData[],
  ): string {
    VarnelPresentationUtil.serializeThemeData(project, presentation);
    VarnelPresentationUtil.serializeProjectParams(presentation, simpleParams);
    return JSON.stringify(presentation);
  }

  /** Where the project has no such theme, the field stays. */
  static serializeThemeData(
    { theme, coverTheme, blockTheme }: ProjectData,
    { additionalFields }: PresentationModel,
  ): void {
    if (theme) additionalFields.themeId = theme.id;
    if (coverTheme) additionalFields.themeCoverId = coverTheme.id;
    if (blockTheme) additionalFields.themeBlockId = blockTheme.id;
  }

  static serializeProjectParams(
    { additionalFields: { projectParams } }: PresentationModel,
    simpleParams: readonly SimpleProjectParamsData[],
  ): void {
    projectParams.clear();
    projectParams.pushArray(simpleParams);
  }

  /** Fills `allCompData` anew. Of a global component and one on a slide that share an id, the latter is found. */
  static regenerateAllComponents(presentation: PresentationModel): void {
    const { allCompData, globalComponents, slides } = presentation;
    allCompData.clear();
    for (const component of globalComponents) allCompData.set(component.id, component);
    for (const { components } of slides) {
      for (const component of components) allCompData.set(component.id, component);
    }
  }
}
