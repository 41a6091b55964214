/*
 * Makes components with a starting size, look and place, puts them on a slide, and keeps
 * `allCompData`, the presentation's map from id to component, in line with the slides. `addByName`
 * checks the policy, builds the component completely, and only then lists it. Sizes and positions
 * are fractions of the page, so a form that must look right in millimetres needs the page's
 * measures. Permissions come in a separate step, either for one component or, after larger
 * changes, by comparing the components before and after.
 */
import { type VarnelLabelInitialSettings, VarnelLabelValuesProvider } from '@/engine/assets/VarnelLabelValuesProvider';
import { ArrayUtil } from '@/engine/base/ArrayUtil';
import { BindUtil } from '@/engine/base/BindUtil';
import { ObjectUtil } from '@/engine/base/ObjectUtil';
import { randomSource } from '@/engine/base/randomSource';
import { Size } from '@/engine/base/Size';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { TransformData } from '@/engine/base/TransformData';
import type { AssetCategory } from '@/engine/constants/AssetCategory';
import type { SlideCompType } from '@/engine/constants/SlideCompType';
import { VarnelSettingsConsts } from '@/engine/constants/VarnelSettingsConsts';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { CompGeometryActions } from '@/engine/geometry/CompGeometryActions';
import { ComponentDataUtil } from '@/engine/geometry/ComponentDataUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import { WorkspaceSplitUtil } from '@/engine/lookup/WorkspaceSplitUtil';
import { BaseCalendarCompData } from '@/engine/model/document/BaseCalendarCompData';
import { ColoredRectData } from '@/engine/model/document/ColoredRectData';
import type { CompData } from '@/engine/model/document/CompData';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { LogoData } from '@/engine/model/document/LogoData';
import { ShapeData } from '@/engine/model/document/ShapeData';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { WorkspacePageData } from '@/engine/model/project/WorkspacePageData';
import { SM } from '@/engine/settings/SM';
import { AddRemoveComponentUtil } from './AddRemoveComponentUtil';
import { ContentImageSizeCalculator } from './ContentImageSizeCalculator';
import { PixelSizeUtil } from './PixelSizeUtil';
import { VarnelLabelInitialSettingsType } from './VarnelLabelInitialSettingsType';
import { VarnelLabelPresetsControlUnit } from './VarnelLabelPresetsControlUnit';
import { VarnelLabelPresetsUtil } from './VarnelLabelPresetsUtil';

/**
 * Without any of these the component gets the usual starting size, goes to the selected half and
 * lies on top.
 */
export interface AddComponentOptions {
  /** The half of a split slide to place the component in; the presentation's selected one unless given. */
  workspacePart?: WorkspacePart | undefined;
  /** The place in the slide's list. 0 counts as none: the component then goes on top. */
  insertAtIdx?: number;
  /** The kind of asset that brings the component along. */
  componentOrigin?: AssetCategory;
  /**
   * Skips only the size that all kinds share. Kinds with a size of their own still get that.
   */
  disableInitialResize?: boolean;
}

/**
 * Only these fields pass from a preset or the defaults to a label. A new text property has to be
 * added here, or new labels won't take it over; `id` and `type` must stay out.
 */
const LABEL_FIELDS = ['font', 'fontSize', 'color', 'bold', 'italic', 'underline', 'text', 'height'] as const;
const SQUARE = new Size(1, 1);

/** Adds components to slides, and keeps the presentation's index of components in step. */
export class AddRemoveComponentAction {
  /** The new component may do nothing yet: its permissions come with `onComponentCreated`. */
  static addByName(
    appModels: EditorSegments,
    type: SlideCompType,
    slideId: string,
    options: AddComponentOptions = {},
  ): CompData {
    // Throws before anything has changed, so a refused component leaves no trace in the slide or
    // the index.
    AddRemoveComponentUtil.checkIfComponentCanBeAdded(type, options.componentOrigin, slideId, appModels);
    const ComponentClass = SM.settings.getCompDataTypeClass(type);
    if (!ComponentClass) throw new Error(`There is no data class for components of type ${type}`);
    const component = new ComponentClass();
    AddRemoveComponentAction._initNewlyCreatedComponentWithDefaultValues(component, slideId, options, appModels);
    // Needs the final size and centred place, and runs while the component isn't in the slide's
    // list yet. On a page of 300 × 400 mm a second clipart moves by 7.5 mm each way, which is
    // 0.025 and 0.01875.
    ComponentDataUtil.setNewPositionsForNewComponents(component, slideId, appModels);

    const { presentation } = appModels;
    const components = presentation.getSlide(slideId)?.components;
    if (options.insertAtIdx) components?.splice(options.insertAtIdx, 0, component);
    else components?.push(component);
    // Enters the component without giving it permissions. A later
    // `updateAfterComponentsAddedOrRemoved` with the list from before the addition still finds it
    // as new and does so.
    presentation.allCompData.set(component.id, component);
    return component;
  }

  /**
   * The order matters: the shared size comes first so that a kind can replace it, and the place
   * comes last because centring uses the final width and height.
   */
  static _initNewlyCreatedComponentWithDefaultValues(
    component: CompData,
    slideId: string,
    { disableInitialResize, workspacePart }: AddComponentOptions,
    appModels: EditorSegments,
  ): void {
    component.id = ObjectUtil.generateId();
    if (!disableInitialResize) AddRemoveComponentAction.resizeCompDataToWorkspace(component, slideId, appModels);
    initByKind(component, slideId, appModels);
    const part = { desiredWorkspacePart: workspacePart };
    AddRemoveComponentAction.positionCompDataToWorkspace(component, slideId, part, appModels);
  }

  /** Centres the component on its page. */
  static positionCompDataToWorkspace(
    component: CompData,
    slideId: string,
    { desiredWorkspacePart }: { desiredWorkspacePart?: WorkspacePart | undefined },
    appModels: EditorSegments,
  ): void {
    const part = desiredWorkspacePart || appModels.presentation.selectedWorkspacePart;
    const split = WorkspaceSplitUtil.getWorkspaceSplit(slideId, appModels);
    // Any part other than the primary one counts as the second half. A clipart 0.2 wide there
    // starts at 0.75 - 0.2 / 2 = 0.65.
    const middleOfPart = part === WorkspacePart.PRIMARY ? 0.25 : 0.75;
    // Only the axis along which the page is split uses the middle of the half; the other keeps the
    // middle of the page.
    CompGeometryActions.changePosition(component, {
      x: (split === WorkspaceSplit.HORIZONTAL ? middleOfPart : 0.5) - component.width / 2,
      y: (split === WorkspaceSplit.VERTICAL ? middleOfPart : 0.5) - component.height / 2,
    });
  }

  static resizeCompDataToWorkspace(component: CompData, slideId: string, appModels: EditorSegments): void {
    const pages = WorkspaceSplitUtil.getSizeMultiplierFromSplitType(
      WorkspaceSplitUtil.getWorkspaceSplit(slideId, appModels),
    );
    // Fits the starting size to one half of a split page: a clipart becomes 0.2 × 0.3 with a
    // horizontal split and 0.4 × 0.15 with a vertical one.
    const size = SizeUtil.normalize(VarnelSettingsConsts.INITIAL_COMP_SIZE_ON_WORKSPACE, pages);
    CompGeometryActions.changeSize(component, size, appModels.presentation);
  }

  /** The project's default look where the text can take it, else the engine's. */
  static getInitialVarnelLabelSettings(
    label: VarnelLabelData,
    slideId: string,
    page: WorkspacePageData | undefined,
    appModels: EditorSegments,
  ): { type: VarnelLabelInitialSettingsType; settings: Partial<VarnelLabelInitialSettings> } {
    // Spread first below, so this height and empty text stand only where the preset or the
    // defaults bring none.
    const base = { height: VarnelSettingsConsts.VARNEL_LABEL_INITIAL_HEIGHT, text: '' };
    if (VarnelLabelPresetsControlUnit.isDefaultFontPresetAvailableForVarnelLabel(label, slideId, appModels)) {
      const settings = { ...base, ...VarnelLabelPresetsUtil.getDefaultFontPreset() };
      return { type: VarnelLabelInitialSettingsType.PRESET, settings };
    }
    // Only this way needs the page. With a preset a label can be set up even if no page is found.
    const settings = VarnelLabelValuesProvider.getDefaultVarnelLabelInitialSettings(requirePage(page));
    return { type: VarnelLabelInitialSettingsType.DEFAULT, settings: { ...base, ...settings } };
  }

  static onComponentCreated(component: CompData, appModels: EditorSegments): void {
    appModels.presentation.allCompData.set(component.id, component);
    AddRemoveComponentAction.updateComponentTransformData(component, appModels);
  }

  /**
   * Replaces the whole transform, so whatever was changed in the old one is lost. Call it for new
   * components, not for ones that stayed.
   */
  static updateComponentTransformData(component: CompData, _appModels: EditorSegments): void {
    const transform = SM.settings.defaultComponentsTransformData.get(component.type);
    // Cloned because the settings hold one default per type; sharing it would let a change to one
    // component reach all others of that type.
    component.transform = transform ? BindUtil.cloneAFDataObject(transform) : new TransformData();
  }

  /**
   * Goes by the id alone, so it also drops another component that has been entered under the same
   * id since.
   */
  static onComponentRemoved(component: CompData, appModels: EditorSegments): void {
    appModels.presentation.allCompData.delete(component.id);
  }

  /** After a change of many components: takes those that were there before, none for a presentation just loaded. */
  static updateAfterComponentsAddedOrRemoved(componentsBefore: readonly CompData[], appModels: EditorSegments): void {
    // `first` holds what the presentation has now but didn't before, `second` what has gone.
    // Components in both lists are left alone and keep their transform.
    const { first, second } = ArrayUtil.diff(appModels.presentation.getAllComps(), componentsBefore);
    // In this order: a theme that is loaded again brings new components under the ids of the old ones.
    second.forEach((component) => AddRemoveComponentAction.onComponentRemoved(component, appModels));
    first.forEach((component) => AddRemoveComponentAction.onComponentCreated(component, appModels));
  }
}

/** What a new component of each kind looks like. The others keep the size that all start with. */
function initByKind(component: CompData, slideId: string, appModels: EditorSegments): void {
  // The first class that matches wins, so a subclass of a kind tested earlier never reaches its
  // own branch further down.
  const { presentation } = appModels;
  if (component instanceof ColoredRectData) {
    component.color = Math.trunc(randomSource.random() * 0xffffff);
    component.opacity = 0.85;
  } else if (component instanceof VarnelLabelData) {
    const page = WorkspacePageUtil.getWorkspacePage(slideId, appModels);
    const { settings } = AddRemoveComponentAction.getInitialVarnelLabelSettings(component, slideId, page, appModels);
    // A stored preset can hold more, or less.
    for (const field of LABEL_FIELDS) if (field in settings) Object.assign(component, { [field]: settings[field] });
  } else if (component instanceof ContentImageData) {
    // The shape of the page decides the size of a photo, so this kind can't be made without a page
    // and its measures.
    const { contentRectMM } = requirePage(WorkspacePageUtil.getWorkspacePage(slideId, appModels));
    const split = WorkspaceSplitUtil.getWorkspaceSplit(slideId, appModels);
    const size = ContentImageSizeCalculator.getInitialContentImageSize(SizeUtil.w2h(contentRectMM!), split);
    component.width = size.width;
    component.height = size.height;
  } else if (component instanceof BaseCalendarCompData) {
    component.width = 0.9;
    component.height = 0.5;
    component.weekDayNamesFormat.size = 22;
    component.dayNumbersFormat.size = 26;
    component.nameDaysFormat.size = 18;
  } else if (component instanceof LogoData) {
    // The width has to be set first, as the height follows from it: on 300 × 200 mm, 0.2 is 60 mm
    // wide, two thirds of that are 40 mm, and those are 0.2 of the height.
    component.width = 0.2;
    ComponentDataUtil.changeComponentHeightToFitRatio(component, 2 / 3, slideId, appModels);
  } else if (component instanceof ShapeData) {
    const slide = presentation.getSlide(slideId);
    if (!slide) return;
    // Equal fractions would give an oblong on any page that isn't square. On 300 × 200 mm the
    // result is 0.2 × 0.3, which is 60 mm both ways.
    const size = PixelSizeUtil.getSizeKeepingPixelRatio(0.2, 0.2, SQUARE, slide, appModels);
    CompGeometryActions.changeSize(component, size, presentation);
  }
}

/**
 * A page without measures counts as no page, so callers can rely on `contentRectMM` in what they
 * get back.
 */
function requirePage(page: WorkspacePageData | undefined): WorkspacePageData {
  if (!page?.contentRectMM) throw new Error('WorkspacePageData not found');
  return page;
}
