/*
 * Answers which value of an attribute is selected and lets the engine lay out the project again
 * when a value changes. The look-ups read the product family of the editor store; strict ones
 * throw and leave an error state, a lenient one gives undefined. Both kinds of change, for the
 * whole project and for some slides, go through one private generator that calls the bridge and
 * writes the answer back in a fixed order. Look-ups and reloads have separate loading states,
 * which the screens can observe.
 */
import { flow, makeAutoObservable, runInAction } from 'mobx';
import type { EditorType } from '@/common/EditorType';
import { LoadingState } from '@/common/LoadingState';
import { wait } from '@/common/wait';
import type { YolEditorBridge } from '@/editor/bridge/YolEditorBridge';
import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import type { Presentation } from '@/editor/presentation/Presentation';
import type { Attribute } from '@/editor/project/Attribute';
import type { AttributeValue } from '@/editor/project/AttributeValue';
import type { Parameters } from '@/editor/project/Parameters';
import type { ProductFamily } from '@/editor/project/ProductFamily';
import type { Project } from '@/editor/project/Project';
import { getSegments, type SegmentsSource } from '@/editor/util/getSegments';
import type { AppServices } from '@/services/AppServices';
import { getFailureState } from '@/services/api/getFailureState';

type AttributesBridge = Pick<
  YolEditorBridge,
  'setSelectedValueForProjectAndReloadPresentation' | 'setSelectedValueForSlidesAndReloadPresentation'
>;

/**
 * Family, project and presentation are null while nothing is open, which is why they are reached
 * with optional chaining throughout.
 */
export interface AttributesHost extends SegmentsSource {
  readonly services: Pick<AppServices, 'errorTracking'>;
  readonly productFamily: Pick<
    ProductFamily,
    'id' | 'attributes' | 'getAttributesByIds' | 'updateFromJSON' | 'toServerJSON'
  > | null;
  readonly project: Pick<Project, 'id' | 'updateFromJSON' | 'toServerJSON'> | null;
  readonly presentation: Pick<Presentation, 'updateFromJSON' | 'toServerJSON'> | null;
  getEditorBridge(options: { readonly editorType: EditorType }): AttributesBridge;
  replaceAssets(assets: NonNullable<EditorSegments['assets']>): void;
}

/**
 * What the two kinds of change differ in. The ids are kept only for the error report, since run
 * already holds its own arguments.
 */
interface AttributeChange {
  readonly attributeId: string;
  readonly selectedValueId: string;
  readonly run: () => Promise<EditorSegments>;
  readonly isWholeProject: boolean;
}

/** Looks up the attributes of the open project and changes them. */
export class Attributes {
  /** An error once a look-up has failed. */
  attributeLoadingState: LoadingState = LoadingState.DONE;
  /**
   * Moves to LOADING when a change starts, then to DONE or to the state that getFailureState picks
   * for the error.
   */
  reloadPresentationLoadingState: LoadingState = LoadingState.DONE;

  constructor(private readonly editorStore: AttributesHost) {
    // MobX would turn the generator change into a flow, which returns a promise, and yield* needs
    // the generator itself. fail enters its own action, and the store is no state of this object.
    // With autoBind, methods can be handed over as callbacks.
    makeAutoObservable<this, 'editorStore' | 'change' | 'fail'>(
      this,
      { editorStore: false, change: false, fail: false },
      { autoBind: true },
    );
  }

  /**
   * Sets both states at once; dispose uses it to clear errors that would otherwise remain.
   */
  setLoadingState(state: LoadingState): void {
    this.attributeLoadingState = state;
    this.reloadPresentationLoadingState = state;
  }

  getAttributeValue(attribute: Attribute, valueId: string): AttributeValue {
    const value = attribute.values.find(({ id }) => id === valueId);
    // A value id that the attribute doesn't offer counts as an error, so callers get a value or an
    // exception, never undefined.
    return value ?? this.fail(`Attribute value id (${valueId}) is mismatched with available values`);
  }

  getSelectedAttributeValue(attributeId: string): AttributeValue {
    const attribute = this.getAttribute(attributeId);
    return this.getAttributeValue(attribute, attribute.selectedValueId);
  }

  /** For what is drawn: undefined where the project has no such attribute. */
  findSelectedAttributeValue(attributeId: string): AttributeValue | undefined {
    const attribute = this.findAttribute(attributeId);
    // Leaves attributeLoadingState alone, in contrast to getSelectedAttributeValue, so a missing
    // attribute can be drawn as nothing without raising an error.
    return attribute?.values.find(({ id }) => id === attribute.selectedValueId);
  }

  getSelectedAttributeValueFromParameters(
    attributeId: string,
    { attributeValues }: Pick<Parameters, 'attributeValues'>,
  ): AttributeValue {
    const valueId = attributeValues[attributeId];
    // Checked before the attribute is looked up, so a combination without the id is reported as
    // such even when the family doesn't know the attribute either.
    if (!valueId) return this.fail(`Attribute (${attributeId}) not found in parameters`);
    return this.getAttributeValue(this.getAttribute(attributeId), valueId);
  }

  /** For a project that is yet to be created: nothing is laid out anew. */
  setSelectedValueForProject(attributeId: string, { id }: Pick<AttributeValue, 'id'>): void {
    const attribute = this.findAttribute(attributeId);
    if (attribute) {
      // The id is taken as given. If the attribute has no such value, that shows only at the next
      // strict look-up.
      attribute.selectedValueId = id;
    } else {
      this.attributeLoadingState = LoadingState.ERROR;
      // Logged and not thrown: the caller goes on, and the earlier selection stays.
      this.editorStore.services.errorTracking.logError(new Error(this.describeMissing(attributeId)));
    }
  }

  /** For an open project after all, for which nothing of that was taken. */
  dropChoicesForNewProject(): void {
    for (const attribute of this.editorStore.productFamily?.attributes ?? []) {
      // Returns to the value the attribute began with: matt chosen over an initial gloss becomes
      // gloss again.
      attribute.selectedValueId = attribute.initialValueId;
    }
  }

  readonly setSelectedValueForProjectAndReloadPresentation = flow(function* (
    this: Attributes,
    attributeId: string,
    selectedValueId: string,
    editorType: EditorType,
  ) {
    const { editorStore } = this;
    // yield* runs the shared steps within this flow, so the assignments after each wait still
    // count as MobX actions.
    yield* this.change({
      attributeId,
      selectedValueId,
      isWholeProject: true,
      // A function, so that the documents are written inside the try of change; an error in
      // writing them is then handled like one of the engine.
      run: () =>
        editorStore
          .getEditorBridge({ editorType })
          .setSelectedValueForProjectAndReloadPresentation(getSegments(editorStore), attributeId, selectedValueId),
    });
  });

  readonly setSelectedValueForSlidesAndReloadPresentation = flow(function* (
    this: Attributes,
    slideIds: readonly string[],
    attributeId: string,
    selectedValueId: string,
    editorType: EditorType,
  ) {
    const { editorStore } = this;
    // The family keeps its own selection here, because the new value holds for the given slides
    // only.
    yield* this.change({
      attributeId,
      selectedValueId,
      isWholeProject: false,
      run: () =>
        editorStore
          .getEditorBridge({ editorType })
          .setSelectedValueForSlidesAndReloadPresentation(
            getSegments(editorStore),
            slideIds,
            attributeId,
            selectedValueId,
          ),
    });
  });

  dispose(): void {
    this.setLoadingState(LoadingState.DONE);
  }

  private *change({ attributeId, selectedValueId, run, isWholeProject }: AttributeChange) {
    // Remembered from before the wait, to tell afterwards whether the same project is still open.
    const { productFamily, project, presentation, services } = this.editorStore;
    this.reloadPresentationLoadingState = LoadingState.LOADING;
    try {
      const segments = yield* wait(run());
      // Compared by identity: a project that was closed, or replaced by another object, must not
      // receive this answer.
      if (project === this.editorStore.project) {
        // Each of them reads the ones before it.
        if (isWholeProject) productFamily?.updateFromJSON(segments.productFamily);
        // Nothing is touched before the engine has answered, so a failed run leaves the documents
        // as they were.
        project?.updateFromJSON(segments.project);
        // Comes before the presentation, whose slides may need the assets of a new theme. An
        // answer without assets keeps the present ones.
        if (segments.assets) this.editorStore.replaceAssets(segments.assets);
        presentation?.updateFromJSON(segments.presentation);
      }
      // Reached for a dropped answer as well, so the state doesn't stay at LOADING.
      this.reloadPresentationLoadingState = LoadingState.DONE;
    } catch (error) {
      const extra = { attributeId, selectedValueId, productFamily: productFamily?.id, project: project?.id };
      // Decides by the kind of error whether it is reported, and gives the state to show. The
      // error is not thrown on, so callers have to read the state.
      this.reloadPresentationLoadingState = getFailureState(error, services.errorTracking, extra);
    }
  }

  private findAttribute(attributeId: string): Attribute | undefined {
    // Undefined both when there is no product family and when the family lacks the attribute.
    return this.editorStore.productFamily?.getAttributesByIds([attributeId])[0];
  }

  private getAttribute(attributeId: string): Attribute {
    return this.findAttribute(attributeId) ?? this.fail(this.describeMissing(attributeId));
  }

  private describeMissing(attributeId: string): string {
    return `Attribute with id ${attributeId} not found in product family (${this.editorStore.productFamily?.id})`;
  }

  /** Screens look values up while they draw, where a plain assignment is not allowed. */
  private fail(message: string): never {
    // The state stays at ERROR until it is set again; a later look-up that succeeds doesn't clear
    // it.
    runInAction(() => (this.attributeLoadingState = LoadingState.ERROR));
    throw new Error(message);
  }
}
