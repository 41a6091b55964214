import type { HttpYolEditorApi } from '@/editor/api/HttpYolEditorApi';
import type { CalendarCalculatedData, CalendarElement } from '@/editor/kinds/CalendarCalculatedData';
import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import type { SelectedPhotoEntry } from '@/editor/kinds/SelectedPhotoEntry';
import type { Thumbnail } from '@/editor/kinds/Thumbnail';
import { BindUtil } from '@/engine/base/BindUtil';
import type { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { EditorActions } from '@/engine/lookup/EditorActions';
import type { CompData } from '@/engine/model/document/CompData';
import { YolVarnelLabelModifier } from '@/engine/model/document/YolVarnelLabelModifier';
import { ApiUtil } from '@/engine/model/product/ApiUtil';
import type { ProductData } from '@/engine/model/product/ProductData';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import type { ReplyRecord } from '@/engine/model/product/replyRecords';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import { AttributesManager } from '@/engine/operations/attributes/AttributesManager';
import { EditorParamsProcess } from '@/engine/operations/attributes/EditorParamsProcess';
import { YolCalendarElements } from '@/engine/operations/calendar/YolCalendarElements';
import { LayoutApplier } from '@/engine/operations/layout/LayoutApplier';
import { MobileSlideUtil } from '@/engine/operations/pages/MobileSlideUtil';
import type { PlainEditorSegments } from '@/engine/operations/processes/MigratorUtil';
import { VarnelPresentationUtil } from '@/engine/operations/processes/VarnelPresentationUtil';
import { YolCreateNewPresentation } from '@/engine/operations/processes/YolCreateNewPresentation';
import { YolCreateNewProject } from '@/engine/operations/processes/YolCreateNewProject';
import { YolOpenProjectAndPresentation } from '@/engine/operations/processes/YolOpenProjectAndPresentation';
import { YolSaveProjectAndPresentation } from '@/engine/operations/processes/YolSaveProjectAndPresentation';
import {
  type PhotoForUpload,
  type PhotoUploadPolicy,
  type RemotePhoto,
  YolUploadPhotos,
} from '@/engine/operations/processes/YolUploadPhotos';
import { SlideActions } from '@/engine/operations/slides/SlideActions';
import { YolEditorInitializer } from '@/engine/operations/YolEditorInitializer';
import type { VarnelSettings } from '@/engine/settings/VarnelSettings';
import { SM } from '@/engine/settings/SM';
import type { SmartInputPhoto } from '@/engine/smart/build/SmartInputPhoto';
import { YolCreateSmartPresentation } from '@/engine/smart/build/YolCreateSmartPresentation';
import type { LocalProject } from '@/services/storage/records';
import { copySegments } from './copySegments';
import type { EditorBridgeDependencies } from './EditorBridgeDependencies';

type ProductSegments = Pick<EditorSegments, 'productFamily'> & { readonly product: ProductData };

/**
 * What the engine does with the open project. The view models go on writing into their documents while they wait, and a
 * step may fail half-way: whatever changes documents works on copies, and the caller takes over the result.
 */
export class EngineOperations {
  constructor(
    private readonly editorApi: HttpYolEditorApi,
    private readonly dependencies: EditorBridgeDependencies,
  ) {}

  /** Those of the open project. */
  get settings(): VarnelSettings {
    return SM.settings;
  }

  clearEditorData(): void {
    YolEditorInitializer.clean();
    YolVarnelLabelModifier.clean();
  }

  async getConfigurationOptionsForNewProject(productId: string, familyId: string): Promise<ProductSegments> {
    const { data: productReply } = await this.editorApi.getProduct(productId);
    const { data: familyReply } = await this.editorApi.getProductFamily(familyId);
    if (!productReply || !familyReply) throw new Error('Configuration options not found');
    const product = BindUtil.initDeserializedObject<ProductData>(ApiUtil.simplifyProductDataResponse(productReply));
    const productFamily = BindUtil.initDeserializedObject<ProductFamily>(
      ApiUtil.simplifyProductFamilyResponse(familyReply),
    );
    EditorActions.setupStartingAttributes(product, productFamily, new Date());
    return { product, productFamily };
  }

  async createNewProjectAndPresentation(
    { product, productFamily }: Pick<EditorSegments, 'product' | 'productFamily'>,
    withoutSession: boolean,
  ): Promise<EditorSegments> {
    const documents = {
      product: product && BindUtil.cloneAFDataObject(product),
      productFamily: BindUtil.cloneAFDataObject(productFamily),
    };
    YolVarnelLabelModifier.registerData(productFamily.id);
    const project = await YolCreateNewProject.create(documents, this.editorApi, this.dependencies, withoutSession);
    const segments = await YolCreateNewPresentation.create(documents, project, this.editorApi);
    if (!MobileSlideUtil.isInSmartMode(segments.productFamily, segments.product)) return segments;
    return { ...segments, smart: new YolCreateSmartPresentation().configureParams(segments) };
  }

  /** Tells its progress as a fraction. */
  async recalculateNewPresentationAfterPhotosSelection(
    segments: EditorSegments,
    photos: readonly SmartInputPhoto[],
    onProgress: (fraction: number) => void,
  ): Promise<EditorSegments> {
    const copies = copySegments(segments);
    if (MobileSlideUtil.isPhotoCountControlMode(copies.productFamily)) {
      YolCreateNewPresentation.trimPresentationToDesiredSlidesCount(copies, photos);
    }
    if (!MobileSlideUtil.isInSmartMode(copies.productFamily, copies.product)) return copies;
    return new YolCreateSmartPresentation().create(copies, photos, onProgress);
  }

  async saveProjectAndPresentation(segments: EditorSegments, thumbnail: Thumbnail | null): Promise<void> {
    const process = new YolSaveProjectAndPresentation(this.dependencies);
    await process.save(copySegments(segments), this.editorApi, thumbnail);
  }

  async openProjectAndPresentationFromCloud(projectId: string): Promise<EditorSegments> {
    const sessionId = await this.dependencies.getSessionId();
    const failure = new Error('unsuccessful download editor segments from cloud');
    const { data: project } = await this.editorApi.getProject(projectId, sessionId);
    if (!project) throw failure;
    const { data: productFamily } = await this.editorApi.getProductFamily(String(project.productFamilyId));
    const { url } = (project.projectSave ?? {}) as { url?: string };
    const presentation = url ? (await this.editorApi.getPresentation(url)).data : undefined;
    if (!productFamily || !presentation) throw failure;
    const segments: PlainEditorSegments = {
      product: project.product ? ApiUtil.simplifyProductDataResponse(project.product as ReplyRecord) : null,
      productFamily: ApiUtil.simplifyProductFamilyResponse(productFamily),
      project: ApiUtil.simplifyProjectDataResponse(project),
      presentation: ApiUtil.simplifyPresentationModelResponse(presentation),
    };
    YolVarnelLabelModifier.registerData(String(productFamily.id));
    return YolOpenProjectAndPresentation.openFromCloud(segments, this.editorApi);
  }

  async openProjectAndPresentation(localProject: LocalProject): Promise<EditorSegments> {
    const segments = { ...localProject } as PlainEditorSegments;
    const familyId = String(segments.productFamily.id);
    YolVarnelLabelModifier.registerData(familyId);
    const opened = await YolOpenProjectAndPresentation.open(segments, this.editorApi);
    await EditorParamsProcess.renewPagesSettings(opened.project, familyId, this.editorApi);
    return opened;
  }

  /** For a project that the back end has forgotten. */
  async createProjectId({ productFamily }: Pick<EditorSegments, 'productFamily'>): Promise<string> {
    return (await YolCreateNewProject.create({ productFamily }, this.editorApi, this.dependencies, false)).id;
  }

  /** Photos on the device are sent; of others the back end learns the address. */
  async uploadPhotoToCloud(projectId: string, photo: PhotoForUpload, options: PhotoUploadPolicy): Promise<void> {
    const process = new YolUploadPhotos(this.dependencies, this.editorApi);
    if (photo.origin === 'device') await process.uploadDevicePhotoToCloud(projectId, photo, options);
    else await process.uploadOtherSourcePhotoToCloud(projectId, photo, options);
  }

  async getPhotosFromCloudForProject(projectId: string): Promise<readonly RemotePhoto[]> {
    return new YolUploadPhotos(this.dependencies, this.editorApi).getPhotosFromCloud(projectId);
  }

  /** As the project's last save names them, each photo once. */
  async getAllUsedPhotosForProject(projectId: string): Promise<readonly SelectedPhotoEntry[]> {
    const { data } = await this.editorApi.getProject(projectId, await this.dependencies.getSessionId());
    if (!data) throw new Error('The editor back end has answered without the project');
    const { projectSave } = BindUtil.initDeserializedObject<ProjectData>(ApiUtil.simplifyProjectDataResponse(data));
    const entries = (projectSave?.extraData?.selectedPhotosMap?.toArray() ?? []) as SelectedPhotoEntry[];
    const uuids = new Set<string>();
    return entries.filter(({ photoUuid }) => !uuids.has(photoUuid) && uuids.add(photoUuid));
  }

  async setSelectedValueForSlidesAndReloadPresentation(
    segments: EditorSegments,
    slideIds: readonly string[],
    attributeId: string,
    valueId: string,
  ): Promise<EditorSegments> {
    // Both changes of attributes make their own copies.
    VarnelPresentationUtil.regenerateAllComponents(segments.presentation);
    return new AttributesManager().setSelectedValueForSlides(slideIds, attributeId, valueId, segments, this.editorApi);
  }

  async setSelectedValueForProjectAndReloadPresentation(
    segments: EditorSegments,
    attributeId: string,
    valueId: string,
  ): Promise<EditorSegments> {
    VarnelPresentationUtil.regenerateAllComponents(segments.presentation);
    const manager = new AttributesManager();
    const changed = await manager.setSelectedValueForProjectAndReload(attributeId, valueId, segments, this.editorApi);
    return changed ?? segments;
  }

  /**
   * `layoutJson` is the layout's document as text. Bringing it to the present version can take long, and the customer goes
   * on meanwhile, so the documents are read once more when the layout is ready.
   */
  async setLayoutForSlide(
    readSegments: () => EditorSegments,
    slideId: string,
    layoutJson: string,
    layoutId: string,
    tagId: string,
    part: WorkspacePart,
    onRemoveComponent: (component: CompData) => void,
  ): Promise<EditorSegments> {
    const prepared = new LayoutApplier(readSegments(), slideId, part, onRemoveComponent);
    await prepared.initialize(layoutJson);
    const applier = new LayoutApplier(readSegments(), slideId, part, onRemoveComponent);
    applier.layoutComponents = prepared.layoutComponents;
    applier.scale = prepared.scale;
    const changed = applier.apply();
    const slide = changed.presentation.getSlide(slideId);
    if (slide) SlideActions.setAppliedLayoutIds(slide, part, layoutId, tagId);
    return changed;
  }

  calculateCalendarElementsForSlide(
    segments: EditorSegments,
    slideIndex: number,
    widthPx: number,
    heightPx: number,
    componentId: string,
  ): CalendarCalculatedData {
    const calculator = new YolCalendarElements(segments);
    const { elements } = calculator.calculateCalendarElementsForSlide(slideIndex, widthPx, heightPx, componentId);
    const calendarElements = elements.flatMap((element) => {
      const elementData = element && calculator.mapElementData(element);
      return elementData ? [{ type: element.type, elementData } as CalendarElement] : [];
    });
    return { calendarElements };
  }
}
