import type { RectLike } from '@/engine/base/geometryTypes';
import { RectUtil } from '@/engine/base/RectUtil';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { CompDataPositioningUtil } from '@/engine/geometry/CompDataPositioningUtil';
import { CompGeometryActions } from '@/engine/geometry/CompGeometryActions';
import type { CompData } from '@/engine/model/document/CompData';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { EditorTypeUtil } from '@/engine/model/product/EditorTypeUtil';
import { SM } from '@/engine/settings/SM';
import { AutoScaleToOldComponentRatioAlgorithm } from './AutoScaleToOldComponentRatioAlgorithm';
import { YolModule } from './YolModule';

declare module '@/engine/base/SG' {
  interface EngineSlots {
    autoScaleToOldComponentRatio?: AutoScaleToOldComponentRatio;
  }
}

/** The engine operations that the module needs. */
interface Dependencies {
  isFeatureEnabled: (appModels: EditorSegments) => boolean;
  didComponentHavePredefinedDimensions: (component: CompData) => boolean;
  getComponentsOnSlide: (slide: SlideData, appModels: EditorSegments) => CompData[];
  changeComponentRect: (component: CompData, rect: RectLike, appModels: EditorSegments) => void;
}

interface ScaleOptions {
  slide: SlideData;
  // In millimetres, like everything that a page measures.
  newBleedBoxMM: RectLike;
  newContentRectMM: RectLike;
  oldBleedBoxMM: RectLike;
  oldContentRectMM: RectLike;
  /** Otherwise a component keeps its proportions through this one change only. */
  leaveOnFurtherScalingAttempts: boolean;
  appModels: EditorSegments;
}

/** Gives flagged components their old proportions back when the page changes its own. */
export class AutoScaleToOldComponentRatio extends YolModule {
  readonly SUPPORTED_COMPONENTS_TYPES: readonly SlideCompType[] = [
    SlideCompType.CONTENT_IMAGE,
    SlideCompType.CLIPART,
    SlideCompType.ROUNDED_RECT,
    SlideCompType.ELLIPSE,
  ];

  constructor(public dependencies: Dependencies | null) {
    super();
  }

  /** Components that metric edges placed have the size that the design wants. */
  isScalingAvailable(component: CompData, appModels: EditorSegments): boolean {
    const { isFeatureEnabled, didComponentHavePredefinedDimensions } = this.getDependencies();
    return (
      isFeatureEnabled(appModels) &&
      this.SUPPORTED_COMPONENTS_TYPES.includes(component.type) &&
      !didComponentHavePredefinedDimensions(component)
    );
  }

  isScalingEnabled(component: CompData, appModels: EditorSegments): boolean {
    return component.scaleToOldRatio && this.isScalingAvailable(component, appModels);
  }

  enableScaling(component: CompData, appModels: EditorSegments): void {
    if (this.isScalingAvailable(component, appModels)) component.scaleToOldRatio = true;
  }

  disableScaling(component: CompData): void {
    component.scaleToOldRatio = false;
  }

  /** Never throws: a page change goes on without the old proportions. */
  scaleSlideComponents({ slide, leaveOnFurtherScalingAttempts, appModels, ...boxes }: ScaleOptions): void {
    try {
      const { isFeatureEnabled, getComponentsOnSlide } = this.getDependencies();
      if (!isFeatureEnabled(appModels)) return;

      const scaledIds = new Set<string>();
      for (const component of getComponentsOnSlide(slide, appModels)) {
        if (scaledIds.has(component.id) || !this.isScalingEnabled(component, appModels)) continue;
        const { newBleedBoxMM, newContentRectMM, oldBleedBoxMM, oldContentRectMM } = boxes;
        this.scaleComponent(component, newBleedBoxMM, newContentRectMM, oldBleedBoxMM, oldContentRectMM, appModels);
        scaledIds.add(component.id);
        if (!leaveOnFurtherScalingAttempts) this.disableScaling(component);
      }
      if (scaledIds.size === 0) return;
      YolEditorEventLogger.handleEvent({
        event: 'AutoScale to old component ratio was applied',
        level: 'info',
        data: { extra: { kibana: { scaledComponentsIds: [...scaledIds] } } },
      });
    } catch (error) {
      YolEditorEventLogger.handleEvent({ level: 'warning', error, trackAsError: true });
    }
  }

  scaleComponent(
    component: CompData,
    newBleedBoxMM: RectLike,
    newContentRectMM: RectLike,
    oldBleedBoxMM: RectLike,
    oldContentRectMM: RectLike,
    appModels: EditorSegments,
  ): void {
    try {
      const rect = new AutoScaleToOldComponentRatioAlgorithm().calculateComponentRectRl(
        RectUtil.from(component),
        component.getCoordinatesRect({ bleedBox: newBleedBoxMM, contentRect: newContentRectMM }),
        component.getCoordinatesRect({ bleedBox: oldBleedBoxMM, contentRect: oldContentRectMM }),
      );
      this.getDependencies().changeComponentRect(component, rect, appModels);
    } catch (error) {
      YolEditorEventLogger.handleEvent({ level: 'warning', error, trackAsError: true });
    }
  }

  dispose(): void {
    this.dependencies = null;
  }

  private getDependencies(): Dependencies {
    if (!this.dependencies) throw new Error('The module was disposed');
    return this.dependencies;
  }
}

export function AutoScaleToOldComponentRatioInitializer(): AutoScaleToOldComponentRatio {
  return new AutoScaleToOldComponentRatio({
    isFeatureEnabled: ({ productFamily }) =>
      SM.settings.enableAutoScaleToOldComponentRatio && !EditorTypeUtil.isPrints(productFamily),
    didComponentHavePredefinedDimensions: (component) =>
      CompDataPositioningUtil.didComponentHaveMetricPositioningAtAnyMoment(component),
    getComponentsOnSlide: (slide, appModels) => slide.getComponentsOnSlide(appModels),
    changeComponentRect: (component, rect, { presentation }) =>
      CompGeometryActions.changeRect(component, rect, presentation),
  });
}
