/*
 * Saves the open documents to the cloud: brings them up to date, turns the presentation into one
 * text, describes that text in an info record and uploads both, followed by the optional picture.
 * The live documents are changed on the way, so the preparing steps must be finished before the
 * text is made. Both uploads follow the same pattern of asking for a target, sending the content
 * and confirming it. A failed project upload reaches the caller, a failed picture doesn't.
 */
import { BindUtil } from '@/engine/base/BindUtil';
import { ObjectUtil } from '@/engine/base/ObjectUtil';
import { PagesSlideCorrelationsResolver } from '@/engine/geometry/PagesSlideCorrelationsResolver';
import { SpineUtil } from '@/engine/geometry/SpineUtil';
import { ProjectParamsUtil } from '@/engine/lookup/ProjectParamsUtil';
import { UsedPhoto } from '@/engine/model/document/UsedPhoto';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { EditorTypeUtil } from '@/engine/model/product/EditorTypeUtil';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import type { ProjectExtraData } from '@/engine/model/project/ProjectExtraData';
import type { SimpleProjectParamsData } from '@/engine/model/project/SimpleProjectParamsData';
import { MobileSlideUtil } from '@/engine/operations/pages/MobileSlideUtil';
import { SlideActions } from '@/engine/operations/slides/SlideActions';
import type { EditorApi } from '@/engine/ports/EditorApi';
import type { EditorBridgeDependencies } from '@/engine/ports/EditorBridgeDependencies';
import { host } from '@/engine/ports/host';
import type { ProjectSaveInfo } from '@/engine/ports/uploads';
import { PresentationFileDataUtil } from './PresentationFileDataUtil';
import { VarnelPresentationUtil } from './VarnelPresentationUtil';

/** A captured picture of the project. */
export interface ProjectThumbnailFile {
  /** Ends in the file's name. */
  readonly uri: string;
  /** MD5 of the file. */
  readonly checksum: string;
  /** In bytes. */
  readonly size: number;
}

/** The documents take over what a save changes in them, also when the upload fails. */
export class YolSaveProjectAndPresentation {
  constructor(private readonly dependencies: Pick<EditorBridgeDependencies, 'getSessionId'>) {}

  async save(appModels: EditorSegments, editorApi: EditorApi, thumbnail?: ProjectThumbnailFile | null): Promise<void> {
    const { productFamily, project, presentation } = appModels;
    const { id: projectId } = project;
    const extraData = copyExtraData(project);
    // Asked for before the documents are touched, so they stay as they were if no session can be
    // had.
    const sessionId = await this.dependencies.getSessionId();

    // Comes before the parameters are read, because those carry the slide copies of each attribute
    // combination.
    if (!EditorTypeUtil.isPrints(productFamily)) MobileSlideUtil.syncSlideCopiesWithSlides(project, presentation);
    const simpleParams = this.getProjectParams(productFamily, project);
    const usedPhotosIds = PresentationFileDataUtil.getAllUserFileDataIds(presentation);
    const { usedPhotos } = presentation.additionalFields;
    // The list is rebuilt on each save, so repeated saves add no duplicates. After photo b is
    // removed from a project with a and b, just a is listed.
    usedPhotos.clear();
    // The photos' own names stay on the phone; readers only need a text here.
    usedPhotos.pushArray(usedPhotosIds.map((id) => new UsedPhoto(id, 'name')));
    // Has to precede the text below, or the upload would hold the cover as it was before the spine
    // was measured again.
    SlideActions.recalculateSpineSizeAndAutoScaleCover(SpineUtil.getCurrentCoverSpineWidthMM(project), appModels);

    // Checksum, size and upload all use this one string. Making it anew for the upload could give
    // a text that no longer matches its checksum.
    const text = VarnelPresentationUtil.stringifyPresentationForSaveForMobile(project, presentation, simpleParams);
    const pageCount = PagesSlideCorrelationsResolver.getCurrentPageCount(appModels);
    // Zero is refused like a missing count. No upload has begun at this point.
    if (!pageCount) throw new Error('Project page count is not defined');
    const info: ProjectSaveInfo = {
      projectId,
      checksum: host.md5(text),
      // In UTF-16 units: that is how the back end counts texts.
      size: text.length,
      pageCount,
      usedPhotosIds,
      validationStatus: 'SUCCESS',
      simpleParams,
      extraData,
    };
    // The picture waits for the project: if this call rejects, no thumbnail is sent.
    await this.uploadProjectToCloud(projectId, text, info, sessionId, editorApi);
    if (thumbnail) await this.uploadThumbnailsToCloud(projectId, thumbnail, sessionId, editorApi);
  }

  getProjectParams(productFamily: ProductFamily, project: ProjectData): SimpleProjectParamsData[] {
    // A deep copy, so edits made while the upload is running don't alter what is being sent.
    return ObjectUtil.deepClone(ProjectParamsUtil.getSimpleProjectParamsForOrder(productFamily, project));
  }

  async uploadProjectToCloud(
    projectId: string,
    text: string,
    info: ProjectSaveInfo,
    sessionId: string,
    editorApi: EditorApi,
  ): Promise<void> {
    // The answer names both the place to send the text to and the `filemapId` that confirms it.
    // The confirmation comes last, so a text that failed to arrive is not marked as uploaded.
    const { data: target } = await editorApi.getParamsToUploadProjectToCloud(info, sessionId);
    await editorApi.uploadProjectToCloud(target, text);
    await editorApi.markProjectAsUploaded(projectId, target.filemapId, sessionId);
  }

  /** Never rejects: a project without its picture is saved all the same. */
  async uploadThumbnailsToCloud(
    projectId: string,
    { uri, checksum, size }: ProjectThumbnailFile,
    sessionId: string,
    editorApi: EditorApi,
  ): Promise<void> {
    try {
      if (!uri.includes('/')) throw new Error('Invalid thumbnail uri');
      const name = uri.slice(uri.lastIndexOf('/') + 1);
      const thumbnail = { projectId, name, checksum, size };
      const { data: target } = await editorApi.getParamsToUploadProjectThumbnailToCloud(thumbnail, sessionId);
      await editorApi.uploadPhotoToCloud(target, { uri });
      await editorApi.markProjectThumbnailAsUploaded(projectId, sessionId);
    } catch {
      // Nobody waits for the picture.
    }
  }
}

/** The back end keeps the extra data without its type name. */
function copyExtraData({ projectSave }: ProjectData): Partial<ProjectExtraData> {
  // Works on a clone, since the deletion below would otherwise strip the type name from the live
  // project.
  const { extraData }: { extraData: Partial<ProjectExtraData> } = BindUtil.cloneAFDataObject(projectSave);
  delete extraData.__type;
  return extraData;
}
