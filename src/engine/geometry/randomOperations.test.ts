import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { type SampleGroup, sampleGroups, sampleProject } from '../../../backend/designs/sampleProject';
import { AssetsModel } from '@/engine/assets/AssetsModel';
import { LibraryActions } from '@/engine/assets/LibraryActions';
import { BindUtil } from '@/engine/base/BindUtil';
import { Rect } from '@/engine/base/Rect';
import { SG } from '@/engine/base/SG';
import { BoxTypes } from '@/engine/constants/BoxTypes';
import { MetricEdgeNames, type MetricEdgeName } from '@/engine/constants/MetricEdgeNames';
import { ProductType } from '@/engine/constants/ProductType';
import { UnitType } from '@/engine/constants/UnitType';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import type { CompData } from '@/engine/model/document/CompData';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { EdgeMetricDimensions } from '@/engine/model/document/EdgeMetricDimensions';
import { EditableImageData } from '@/engine/model/document/EditableImageData';
import { MetricEdge } from '@/engine/model/document/MetricEdge';
import { PresentationModel } from '@/engine/model/document/PresentationModel';
import { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { FileData } from '@/engine/model/project/FileData';
import { SlideCopyData } from '@/engine/model/project/SlideCopyData';
import { AutoScaleToOldComponentRatioInitializer } from '@/engine/modules/AutoScaleToOldComponentRatio';
import { TrimOverflowedTextInitializer } from '@/engine/modules/TrimOverflowedText';
import { RegisterClasses } from '@/engine/registration/RegisterClasses';
import { SM } from '@/engine/settings/SM';
import { VarnelSettings } from '@/engine/settings/VarnelSettings';
import { CompDataPositioningUtil } from './CompDataPositioningUtil';
import { CompGeometryActions } from './CompGeometryActions';
import { ComponentDataUtil } from './ComponentDataUtil';
import { ContentImageImageRectActions } from './ContentImageImageRectActions';
import { CoverWorkspacePageData } from './CoverWorkspacePageData';
import { SlideUtil } from './SlideUtil';
import { SpineUtil } from './SpineUtil';

beforeAll(() => {
  RegisterClasses.register();
  SM.assets = new AssetsModel();
  SM.settings = new VarnelSettings();
  SM.settings.enableAutoScaleToOldComponentRatio = true;
  SG.trimOverflowedText = TrimOverflowedTextInitializer();
  SG.autoScaleToOldComponentRatio = AutoScaleToOldComponentRatioInitializer();
  vi.spyOn(LibraryActions, 'getPhotoData').mockImplementation((id) => ({
    width: 4000,
    height: 1000 + id.length * 200,
  }));
});
afterAll(() => {
  vi.restoreAllMocks();
  SM.settings = new VarnelSettings();
  delete SG.trimOverflowedText;
  delete SG.autoScaleToOldComponentRatio;
});

/** The sample shop's design of a product, with a photo in every slot. */
function openSample(group: SampleGroup): EditorSegments {
  const sample = sampleProject(group);
  const [first = new PresentationModel(), ...others] = sample.designs.map((design) =>
    BindUtil.initDeserializedObject<PresentationModel>(design),
  );
  for (const { slides } of others) first.slides.pushArray(slides);
  const appModels: EditorSegments = {
    product: BindUtil.initDeserializedObject(sample.product),
    productFamily: BindUtil.initDeserializedObject(sample.productFamily),
    project: BindUtil.initDeserializedObject(sample.project),
    presentation: first,
  };
  const { project, productFamily, presentation } = appModels;
  if (productFamily.productType === ProductType.PRINTS) {
    // The design is only the pattern of the prints.
    presentation.slides.clear();
    for (const id of ['one', 'two']) {
      const slide = Object.assign(new SlideData(), { id });
      slide.components.push(Object.assign(new ContentImageData(), { width: 1, height: 1 }));
      presentation.slides.push(slide);
      project.params.get(0)!.slideCopiesAF.push(new SlideCopyData(id, 1));
    }
  }
  for (const { workspace, coverWorkspace, blockWorkspace } of project.params) {
    if (coverWorkspace) {
      const page = new CoverWorkspacePageData((models) => SpineUtil.calculateCoverSpineWidthMM(false, models));
      page.fillWithWorkspacePageData(coverWorkspace.pages.get(0)!);
      coverWorkspace.pages.set(0, page);
    }
    for (const part of [workspace, coverWorkspace, blockWorkspace]) {
      part?.pages.forEach((page) => page.initSizeRects(part.splitType, productFamily.dpi, appModels));
    }
  }
  for (const comp of presentation.getAllComps()) {
    if (comp instanceof EditableImageData) comp.fileData = new FileData(comp.id, 'userMedia');
    presentation.allCompData.set(comp.id, comp);
  }
  presentation.selectedSlideId = presentation.slides.get(0)!.id;
  return appModels;
}

/** The same numbers from 0 to 1 for a seed, in every run. */
function createRandom(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}

/** One operation on a random component. One number in eight is one that a slip of a finger or a division can make. */
function operate(random: () => number, appModels: EditorSegments): void {
  const { presentation } = appModels;
  const pick = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)]!;
  const number = () =>
    random() < 0.125 ? pick([Number.NaN, Infinity, -Infinity, 0, -1, 1e-9, 1e9]) : random() * 1.5 - 0.25;
  const rect = () => new Rect(number(), number(), number(), number());

  const slide = pick(presentation.slides.toArray());
  const component: CompData | undefined = pick(slide.components.toArray());
  if (!component) return;
  const image = component instanceof EditableImageData ? component : slide.background.primary;

  pick([
    () => CompGeometryActions.changeRect(component, rect(), presentation),
    () => CompGeometryActions.changeRotation(component, number() * 360),
    () => ComponentDataUtil.changeComponentHeightToFitRatio(component, number(), slide.id, appModels),
    () => {
      const before = { width: component.width, height: component.height };
      CompGeometryActions.changeSize(component, { width: number(), height: number() }, presentation);
      ContentImageImageRectActions.updateImageRectAfterCompChangedSize(image, before, component, appModels);
    },
    () => ContentImageImageRectActions.updateImageRectAfterCompChangedSize(image, rect(), rect(), appModels),
    () => ContentImageImageRectActions.setImageRectToFillComp(image, { width: 3000, height: 4000 }, null, appModels),
    () => {
      image.imageRect.x += random() - 0.5;
      image.imageRect.width *= 0.5 + random();
      ContentImageImageRectActions.fixImageRectInImage(image, image.imageRect, true, appModels);
    },
    () => {
      const edges = new EdgeMetricDimensions();
      for (const name of Object.keys(MetricEdgeNames.COMP_PROPERTY_MAP) as MetricEdgeName[]) {
        if (random() < 0.5) continue;
        const list = MetricEdgeNames.isHorizontal(name) ? edges.horizontalEdges : edges.verticalEdges;
        const box = pick([BoxTypes.TRIM_BOX, BoxTypes.BLEED_BOX]);
        list.push(new MetricEdge(name, Math.round(random() * 100), pick([UnitType.MM, UnitType.PERCENTAGE]), box));
      }
      component.edgeDimensions = edges;
      const part = pick([WorkspacePart.PRIMARY, WorkspacePart.SECONDARY, WorkspacePart.BOTH]);
      CompDataPositioningUtil.applyMetricEdgesToComponentFromLayout(component, part, appModels);
      CompDataPositioningUtil.applyMetricEdgesForSlides([slide], appModels);
    },
    () => {
      const copy = BindUtil.cloneAFDataObject(component);
      ComponentDataUtil.setNewPositionsForNewComponents(copy, slide.id, appModels);
      slide.components.push(Object.assign(copy, { id: `${component.id}-${slide.components.length}` }));
    },
    () => {
      component.scaleToOldRatio = true;
      component.metricPositioningWasApplied = false;
      SG.autoScaleToOldComponentRatio!.scaleSlideComponents({
        slide,
        newBleedBoxMM: new Rect(0, 0, 210, 210),
        newContentRectMM: new Rect(0, 0, 200, 200),
        oldBleedBoxMM: new Rect(0, 0, 410, 210),
        oldContentRectMM: new Rect(0, 0, 400 * random(), 200),
        leaveOnFurtherScalingAttempts: false,
        appModels,
      });
    },
    () => {
      const copy = SlideUtil.cloneSlideData(presentation, slide);
      if (
        !SlideUtil.isAllowedMoreSlidesThanWorkspacePages(appModels.project.params, appModels.productFamily.productType)
      )
        return;
      presentation.slides.push(copy);
      appModels.project.params.get(0)!.slideCopiesAF.push(new SlideCopyData(copy.id, 1));
      SpineUtil.recalculateSpineSize(appModels);
    },
  ])();
}

/** Where a document would be written with null in place of a number. */
function findLostNumbers(documents: object): string[] {
  const lost: string[] = [];
  JSON.stringify(documents, (key, value: unknown) => {
    if (typeof value === 'number' && !Number.isFinite(value)) lost.push(`${key}: ${value}`);
    return value;
  });
  return lost;
}

test.each(sampleGroups.flatMap((group) => [1, 2, 3].map((seed) => [group, seed] as const)))(
  'a %s keeps all its numbers through a hundred random operations (seed %i)',
  (group, seed) => {
    const appModels = openSample(group);
    const before = JSON.stringify(appModels.presentation);
    const random = createRandom(seed);
    for (let step = 0; step < 100; step += 1) {
      operate(random, appModels);
      expect(findLostNumbers(appModels)).toEqual([]);
    }
    const after = JSON.stringify(appModels.presentation);
    expect(after).not.toBe(before);
    expect(JSON.stringify(BindUtil.deserialize(after))).toBe(after);
    for (const comp of appModels.presentation.getAllComps<EditableImageData>({ ofType: 'contentImage' })) {
      expect(comp.width * comp.height * comp.imageRect.width * comp.imageRect.height).toBeGreaterThan(0);
    }
  },
);
