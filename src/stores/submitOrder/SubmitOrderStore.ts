/*
 * Leads a project from the editor through checks, sign-in, saving and ordering to the cart, and
 * holds the loading state shown meanwhile. submitOrder starts a flow that can be cancelled and
 * watches for a restart of the app. The flow waits for a pending layout, checks limits and
 * validity, and leaves the rest to takeToCart, whose result becomes the final state. The order of
 * steps matters: nothing is saved before the sign-in and the question about earlier purchases, and
 * the copy on the device goes only after the cart has taken the order.
 */
import { flow, makeAutoObservable, when } from 'mobx';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { EditorMode } from '@/common/EditorMode';
import { EditorType } from '@/common/EditorType';
import { LoadingState } from '@/common/LoadingState';
import type { Price } from '@/common/offer/Price';
import type { OfferProductGroup } from '@/common/OfferProductGroup';
import { Utilities } from '@/common/Utilities';
import { wait } from '@/common/wait';
import { waitWithPatience } from '@/common/waitWithPatience';
import type { PresentationValidationStatus } from '@/editor/kinds/PresentationValidationStatus';
import type { ProjectSource } from '@/editor/kinds/ProjectSource';
import { ProductType } from '@/engine/constants/ProductType';
import { t } from '@/i18n/t';
import { haptics } from '@/platform/haptics';
import { NavigationPromises } from '@/platform/navigationPromises';
import { router } from '@/platform/router';
import { toast } from '@/platform/toast';
import type { AppServices } from '@/services/AppServices';
import { findLimitProblem, type ProjectCounts } from './findLimitProblem';

/**
 * What the cart hands back for a new order; it feeds the analytics and decides whether the add-ons
 * are shown.
 */
interface SubmittedOrder {
  readonly id: number;
  readonly name: string;
  readonly tarnwellProductId: string;
  readonly productGroup: OfferProductGroup;
  readonly sumPrice: Price;
  readonly isAnyAddonAvailable: boolean;
  readonly isEveryAddonSelected: boolean;
}

interface NewOrder {
  /**
   * The id of the project, by which the cart and the purchases are searched later as well.
   */
  readonly uuid: string;
  readonly virtualProductHash: string;
  readonly sourceOfCreation?: ProjectSource;
}

/**
 * The part of the root store that a submission touches. Any object with these members will do,
 * such as the plain ones in a test.
 */
export interface SubmitOrderStoreOwner {
  readonly services: Pick<AppServices, 'analytics' | 'errorTracking'>;
  readonly editorStore: {
    readonly mode: EditorMode;
    readonly product: { readonly displayName: string } | null;
    readonly productFamily: { readonly id: string; readonly productType: ProductType } | null;
    readonly project: {
      readonly id: string;
      readonly globalParameters: { readonly pagesSettings?: ProjectCounts['pagesSettings'] };
    } | null;
    readonly presentation: Pick<ProjectCounts, 'numberOfUsedPhotos' | 'numberOfPages'> | null;
    readonly photosLimits: ProjectCounts['photosLimits'];
    readonly assets: { readonly isApplyingLayout: boolean; readonly hasLayoutFailed: boolean } | null;
    readonly projectPhotos: { getIds(): string[] };
    readonly virtualProductHash: string | null;
    readonly tarnwellProductId: string | null;
    readonly productGroup: OfferProductGroup | null;
    readonly projectSource: ProjectSource | null;
    readonly propositionId: string | null;
    readonly validation: { validateProject(skipped: readonly PresentationValidationStatus[]): boolean };
    readonly saveProjectLoadingState: LoadingState;
    isProductType(type: ProductType): boolean;
    /**
     * After false, saveProjectLoadingState must hold the reason, for the submission ends in that
     * state.
     */
    saveProject(editorType: EditorType): Promise<boolean>;
    setSaveProjectLoadingState(state: LoadingState): void;
  };
  readonly cartStore: {
    readonly addOrderLoadingState: LoadingState;
    /**
     * Without an order, addOrderLoadingState must tell why, as the submission ends in that state.
     */
    addOrder(order: NewOrder): Promise<SubmittedOrder | null | undefined>;
    setAddOrderLoadingState(state: LoadingState): void;
    clearCrossSellingPageAsVisited(): void;
    /** Tells whether the shop has answered. */
    refreshQuietly(): Promise<boolean>;
    getOrderByUuid(uuid: string): object | undefined;
  };
  readonly purchasesStore: {
    /** Tells whether the shop has answered. */
    fetchPurchasedCarts(): Promise<boolean>;
    hasOrdered(projectId: string): boolean;
  };
  readonly authStore: { readonly isSignedIn: boolean; readonly isRestartingApp: boolean };
  readonly myProjectsStore: {
    saveThatProjectWasAddedToCart(projectId: string): void;
    removeLocalProject(projectId: string): void;
  };
  readonly smartStore: {
    readonly crossSelling: {
      generateProposition(virtualProductHash: string | null, photoIds: string[], projectId: string): Promise<void>;
      removeProjectFromPropositions(propositionId: string): void;
    };
  };
}

/**
 * Just these projects can have been ordered before. For other modes isOrderedAlready says no
 * without asking the shop.
 */
const modesOfReopenedProjects: readonly EditorMode[] = [EditorMode.EDIT_FROM_CART, EditorMode.EDIT_FROM_MY_PROJECTS];

/** Takes the project that is open in the editor to the cart. */
export class SubmitOrderStore {
  /**
   * DONE also holds before the first submission and after a refusal, so it does not prove that an
   * order was made.
   */
  submitOrderLoadingState: LoadingState = LoadingState.DONE;

  constructor(readonly rootStore: SubmitOrderStoreOwner) {
    // The private names have to be listed here, or the overrides below would not accept them. The
    // false entries matter most for takeToCart: MobX would turn a generator into a flow of its
    // own, which returns a promise, and yield* could no longer run it.
    makeAutoObservable<
      this,
      | 'submit'
      | 'takeToCart'
      | 'mayBeOrdered'
      | 'signIn'
      | 'isOrderedAlready'
      | 'reportOrder'
      | 'updatePropositions'
      | 'openCart'
    >(
      this,
      {
        rootStore: false,
        logEvent: false,
        submit: false,
        takeToCart: false,
        mayBeOrdered: false,
        signIn: false,
        isOrderedAlready: false,
        reportOrder: false,
        updatePropositions: false,
        openCart: false,
      },
      { autoBind: true },
    );
  }

  /** Whoever is refused is told why. The editor closes at the end, and the cart shows. */
  submitOrder(skippedStatuses: readonly PresentationValidationStatus[] = []) {
    // The flow runs at once up to its first wait, so without a pending layout a refused project
    // has had its message before this method returns.
    const submission = this.submit(skippedStatuses);
    // Somebody else may have signed in, in whose name the rest would be sent.
    const { authStore } = this.rootStore;
    // Fires right away if the app is restarting already. Cancelling rejects the submission and
    // keeps the steps that have not begun from running.
    const stopWatching = when(
      () => authStore.isRestartingApp,
      () => submission.cancel(),
    );
    // Ends the watching after success and failure alike, or it would outlive the submission. As
    // the second handler it also takes the rejection of this side branch, while the returned
    // promise still rejects for the caller.
    submission.then(stopWatching, stopWatching);
    return submission;
  }

  /**
   * Resolves to nothing; the outcome is read from submitOrderLoadingState. An error in takeToCart
   * becomes a state and does not reject, but a cancellation does.
   */
  private readonly submit = flow(function* (
    this: SubmitOrderStore,
    skippedStatuses: readonly PresentationValidationStatus[],
  ) {
    this.logEvent('Order submitted', {}, [AnalyticsEventTag.BUTTON_PRESSED]);
    const { assets } = this.rootStore.editorStore;
    if (assets?.isApplyingLayout) {
      // It may bring empty slots.
      this.submitOrderLoadingState = LoadingState.LOADING;
      yield* wait(when(() => !assets.isApplyingLayout));
      // The checks below may still refuse the project, and a refusal shows no progress.
      this.submitOrderLoadingState = LoadingState.DONE;
      // The old layout is not what was chosen.
      if (assets.hasLayoutFailed) return;
    }
    if (!this.mayBeOrdered(skippedStatuses)) return;
    this.submitOrderLoadingState = LoadingState.LOADING;
    try {
      // yield* runs the steps within this flow, so a cancellation ends them too.
      this.submitOrderLoadingState = yield* this.takeToCart();
    } catch (error) {
      // The progress covers the editor and holds the way back, so it must not stay.
      this.submitOrderLoadingState = LoadingState.ERROR;
      this.rootStore.services.errorTracking.logError(error);
    }
  });

  /**
   * Returns the state to end in: DONE when the cart has opened or the customer has been refused,
   * otherwise the state of the store that failed. A cancellation can end it at each wait.
   */
  private *takeToCart(): Generator<PromiseLike<unknown>, LoadingState, unknown> {
    const { authStore, editorStore, cartStore, myProjectsStore } = this.rootStore;
    if (!(yield* wait(this.signIn()))) {
      toast.show({ type: 'warning', text1: t('editor:userIsNotSignedInError.text') });
      return LoadingState.DONE;
    }
    if (yield* wait(this.isOrderedAlready())) {
      toast.show({ type: 'warning', text1: t('cartSummary:alreadyOrderedError.text') });
      return LoadingState.DONE;
    }
    // The shop has just refused the session, and the customer was told.
    if (!authStore.isSignedIn) return LoadingState.DONE;
    // A project that could not be saved is not ordered. Its state, for example NO_CONNECTION,
    // becomes that of the submission.
    if (!(yield* wait(editorStore.saveProject(EditorType.YOL)))) return editorStore.saveProjectLoadingState;
    // Read after the save and kept, so that the order, the mark and the removal below concern the
    // same project.
    const projectId = editorStore.project!.id;
    const request = {
      uuid: projectId,
      virtualProductHash: editorStore.virtualProductHash!,
      sourceOfCreation: editorStore.projectSource ?? undefined,
    };
    const order = yield* wait(cartStore.addOrder(request));
    if (!order) return cartStore.addOrderLoadingState;
    this.reportOrder(order);
    // From now on, closing the editor keeps no copy on the device.
    myProjectsStore.saveThatProjectWasAddedToCart(projectId);
    // None of the early returns above gets here, so the copy stays whenever no order was made.
    myProjectsStore.removeLocalProject(projectId);
    // The flow goes on even if the suggestions never arrive, so they cannot keep a finished order
    // from showing in the cart.
    yield* wait(waitWithPatience(this.updatePropositions(projectId)));
    yield* wait(this.openCart(order));
    return LoadingState.DONE;
  }

  /**
   * Resets the states of the save and the cart too, since takeToCart may have ended in either of
   * them.
   */
  resetLoadingState(): void {
    const { editorStore, cartStore } = this.rootStore;
    editorStore.setSaveProjectLoadingState(LoadingState.DONE);
    cartStore.setAddOrderLoadingState(LoadingState.DONE);
    this.submitOrderLoadingState = LoadingState.DONE;
  }

  /**
   * SUBMIT_ORDER is added to the given tags. extra is spread last, so it wins over a project value
   * of the same name.
   */
  logEvent(name: string, extra: object = {}, tags: readonly AnalyticsEventTag[] = []): void {
    const { services, editorStore } = this.rootStore;
    const { project, productFamily, tarnwellProductId, productGroup, projectSource } = editorStore;
    services.analytics.logEvent(AnalyticsEventType.EVENT, [...tags, AnalyticsEventTag.SUBMIT_ORDER], name, {
      projectId: project?.id,
      productFamilyId: productFamily?.id,
      tarnwellProductId,
      productGroup,
      projectSource: projectSource ?? undefined,
      ...extra,
    });
  }

  /**
   * The limits come first, and a problem there ends the check, so the customer gets one message
   * and the validation is not run. skippedStatuses reach the validation alone and lift no limit.
   */
  private mayBeOrdered(skippedStatuses: readonly PresentationValidationStatus[]): boolean {
    const { editorStore } = this.rootStore;
    // A project without a presentation counts as one with 0 photos and 0 pages.
    const problem = findLimitProblem({
      isPrints: editorStore.isProductType(ProductType.PRINTS),
      photosLimits: editorStore.photosLimits,
      pagesSettings: editorStore.project?.globalParameters.pagesSettings,
      numberOfUsedPhotos: editorStore.presentation?.numberOfUsedPhotos ?? 0,
      numberOfPages: editorStore.presentation?.numberOfPages ?? 0,
    });
    if (problem) {
      toast.show({ type: 'warning', text1: problem.message });
      this.logEvent(problem.name, problem.extra);
      if (problem.isHaptic) haptics.warn();
      return false;
    }
    const isValid = editorStore.validation.validateProject(skippedStatuses);
    this.logEvent(isValid ? 'Submit Order validation succeed' : 'Submit Order validation failed');
    return isValid;
  }

  /** Tells whether somebody is signed in, at the latest when the sign-in screens are gone. */
  private async signIn(): Promise<boolean> {
    if (this.rootStore.authStore.isSignedIn) return true;
    const signIn = { pathname: '/sign-in', params: { redirect: '/editor' } } as const;
    // The answer is not the last word: takeToCart reads isSignedIn once more before it saves.
    return NavigationPromises.navigateWithPromise('login', signIn);
  }

  /**
   * A save would change what was ordered: by another device or page while the project was open here, or before, when the
   * copy on the device had stayed because the cart's answer got lost.
   */
  private async isOrderedAlready(): Promise<boolean> {
    // Purchases are asked first, then the cart. A project that was purchased and is in a fresh
    // cart gives false, as it was added again. One that was purchased while the cart does not
    // answer gives true, because the cart at hand may date from before the purchase.
    const { editorStore, cartStore, purchasesStore } = this.rootStore;
    if (!modesOfReopenedProjects.includes(editorStore.mode)) return false;
    const projectId = editorStore.project!.id;
    // hasOrdered is read only after the shop has answered. Without an answer the project counts as
    // not ordered, so a silent shop does not stop the customer.
    if (!(await purchasesStore.fetchPurchasedCarts()) || !purchasesStore.hasOrdered(projectId)) return false;
    // It may have been put into the cart once more. That question waits for all others about the cart.
    return !((await cartStore.refreshQuietly()) && cartStore.getOrderByUuid(projectId));
  }

  private reportOrder(order: SubmittedOrder): void {
    const { services, editorStore } = this.rootStore;
    const { virtualProductHash, product, productFamily } = editorStore;
    // Without the hash neither of the two events below is sent, but the order goes on.
    if (!virtualProductHash) return;
    const data = {
      af_content_id: order.tarnwellProductId,
      af_content_type: order.productGroup,
      af_quantity: 1,
      af_currency: order.sumPrice.currency,
      af_price: order.sumPrice.value,
      af_content: order.name,
    };
    services.analytics.addToCart(data, productFamily?.productType ?? '', product?.displayName ?? '');
    const tags = [AnalyticsEventTag.SUBMIT_ORDER];
    services.analytics.logEvent(AnalyticsEventType.EVENT, tags, 'Submit Order completed', { order });
  }

  private async updatePropositions(projectId: string): Promise<void> {
    const { editorStore, smartStore, cartStore } = this.rootStore;
    // Read before anything is awaited, because this update may still run when the submission has
    // moved on and the editor is closed.
    const { mode, propositionId, virtualProductHash, projectPhotos } = editorStore;
    // A suggestion that was changed and left is opened as the customer's own project.
    const isOwnProject = mode === EditorMode.NEW || (mode === EditorMode.EDIT_FROM_MY_PROJECTS && !propositionId);
    if (isOwnProject) {
      await smartStore.crossSelling.generateProposition(virtualProductHash, projectPhotos.getIds(), projectId);
      // Waits for the new suggestions, so the page is not offered again before they are there.
      cartStore.clearCrossSellingPageAsVisited();
    } else if (propositionId !== null) {
      // A project opened from the cart without a propositionId gets here with null and changes
      // nothing.
      smartStore.crossSelling.removeProjectFromPropositions(propositionId);
    }
  }

  /** Closing the editor cancels the submission, but not this. */
  private async openCart(order: SubmittedOrder): Promise<void> {
    // Read before the editor closes, as its mode may be another one afterwards.
    const isFromCart = this.rootStore.editorStore.mode === EditorMode.EDIT_FROM_CART;
    // Back to the screens below the editor: another set of them on top would stay alive beside the first.
    router.dismissTo('/cart');
    // Lets the move to the cart begin, so that the add-ons open on top of it.
    await Utilities.sleep(1);
    // From the cart, an order with every add-on selected opens nothing more, and one that lacks
    // some opens the add-ons with showOnlyNotSelected=true. In other modes they open with false,
    // even if every add-on is selected.
    if (order.isAnyAddonAvailable && !(isFromCart && order.isEveryAddonSelected)) {
      router.push(`/cart/addons/${order.id}?showOnlyNotSelected=${isFromCart}`);
    }
  }
}
