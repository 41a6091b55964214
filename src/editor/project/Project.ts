import { actionBound, makeObservable, observableRef } from 'mobx';
import { BindArray } from '@/engine/base/BindArray';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import { Parameters } from './Parameters';
import { ProjectSave, type ProjectSaveOwner } from './ProjectSave';

/** The open project: its attribute combinations and its last save. */
export class Project {
  id = '';
  /** Only prints can have more than one. */
  parameterSets: readonly Parameters[] = [];
  readonly logoUrl: string;
  readonly thumbnailUrl: string;
  projectSave: ProjectSave | null = null;
  /** As the document told it. Slides that were added since belong to the first set. */
  private parametersBySlideId: ReadonlyMap<string, Parameters> = new Map();

  constructor(
    private originalJson: ProjectData,
    private readonly editorStore: ProjectSaveOwner,
  ) {
    this.logoUrl = originalJson.projectLogoUrl;
    this.thumbnailUrl = originalJson.thumbnailUrl;
    this.updateFromJSON(originalJson);
    makeObservable<this, 'parametersBySlideId'>(this, {
      id: observableRef,
      parameterSets: observableRef,
      projectSave: observableRef,
      parametersBySlideId: observableRef,
      updateFromJSON: actionBound,
    });
  }

  get globalParameters(): Parameters {
    return this.parameterSets[0]!;
  }

  getParametersBySlideId(slideId?: string | null): Parameters {
    return (slideId && this.parametersBySlideId.get(slideId)) || this.globalParameters;
  }

  updateFromJSON(originalJson: ProjectData): void {
    this.originalJson = originalJson;
    this.id = originalJson.id;
    this.parameterSets = originalJson.params.map((params) => new Parameters(params));
    this.projectSave = originalJson.projectSave ? new ProjectSave(this.editorStore, originalJson.projectSave) : null;
    // Of two sets that hold a slide, the later one counts.
    this.parametersBySlideId = new Map(
      this.parameterSets.flatMap((parameters) =>
        Array.from(parameters.slideRefs.keys(), (slideId): [string, Parameters] => [slideId, parameters]),
      ),
    );
  }

  toServerJSON(): ProjectData {
    const { originalJson } = this;
    originalJson.id = this.id;
    originalJson.params = new BindArray(this.parameterSets.map((parameters) => parameters.toServerJSON()));
    if (this.projectSave) originalJson.projectSave = this.projectSave.toServerJSON();
    return originalJson;
  }

  /** The editor store ends all of its models alike. This one follows nothing that it would have to let go. */
  dispose(): void {}
}
