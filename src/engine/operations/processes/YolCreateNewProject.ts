/*
 * Creates a project on the back end and returns it as a model. The family's extra parameters are
 * first applied to the global settings, then its selected attribute values are sent along with the
 * family's id, and the reply is simplified before it becomes project data.
 */
import { BindUtil } from '@/engine/base/BindUtil';
import { SG } from '@/engine/base/SG';
import { ProjectParamsUtil } from '@/engine/lookup/ProjectParamsUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { ApiUtil } from '@/engine/model/product/ApiUtil';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import type { EditorApi } from '@/engine/ports/EditorApi';
import type { EditorBridgeDependencies } from '@/engine/ports/EditorBridgeDependencies';
import { VarnelSettingsUtil } from '@/engine/settings/VarnelSettingsUtil';

/** Registers a new project with the selected attribute values on the editor back end. */
export class YolCreateNewProject {
  /** With `withoutSession` the project belongs to nobody until it is saved. */
  static async create(
    { productFamily }: Pick<EditorSegments, 'productFamily'>,
    editorApi: EditorApi,
    dependencies: Pick<EditorBridgeDependencies, 'getSessionId'>,
    withoutSession: boolean,
  ): Promise<ProjectData> {
    VarnelSettingsUtil.applyExtraParamsToVarnelSettings(productFamily, SG.storeName ?? '');
    const params = ProjectParamsUtil.getSimpleProjectParamsFromProductFamily(productFamily);
    // With `withoutSession` the host is not even asked for a session id, so a failing session
    // lookup cannot stop such a project from being created.
    const sessionId = withoutSession ? undefined : await dependencies.getSessionId();
    const { data } = await editorApi.createProject(productFamily.id, params, sessionId);
    return BindUtil.initDeserializedObject<ProjectData>(ApiUtil.simplifyProjectDataResponse(data));
  }
}
