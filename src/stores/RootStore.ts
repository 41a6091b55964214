import { action, flow, makeObservable, observable } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import { wait } from '@/common/wait';
import { startPatience, waitWithPatience } from '@/common/waitWithPatience';
import { EditorStore, type EditorStoreDependencies } from '@/editor/store/EditorStore';
import { HttpClientError } from '@/platform/http';
import { toast } from '@/platform/toast';
import { MobileError } from '@/services/api/MobileError';
import type { AppServices } from '@/services/AppServices';
import { AppVersionStore } from './appVersion/AppVersionStore';
import { AuthStore } from './auth/AuthStore';
import { CartStore } from './cart/CartStore';
import { InvoiceData, type InvoiceDataJson } from './cart/InvoiceData';
import { Prices, type PricesJson } from './cart/Prices';
import { ConfigStore } from './config/ConfigStore';
import { DebugStore } from './debug/DebugStore';
import { Delivery, type DeliveryJson } from './delivery/Delivery';
import { DeliveryStore } from './delivery/DeliveryStore';
import { DeliveryFormStore } from './deliveryForm/DeliveryFormStore';
import { MyProjectsStore } from './myProjects/MyProjectsStore';
import { OfferStore } from './offer/OfferStore';
import { PaymentStore } from './payment/PaymentStore';
import { PhotoStore } from './photo/PhotoStore';
import { PhotoUtil } from './photo/PhotoUtil';
import { PurchasesStore } from './purchases/PurchasesStore';
import { RegionStore } from './region/RegionStore';
import { ReviewStore } from './review/ReviewStore';
import { SmartStore } from './smart/SmartStore';
import { SubmitOrderStore } from './submitOrder/SubmitOrderStore';
import { UploadStore, type UploadStoreDependencies } from './upload/UploadStore';
import { UserStore } from './user/UserStore';

interface RootStoreOptions {
  /**
   * A background run beside the living app: it leaves alone what the whole process shares, which are the
   * set-up of the document engine and the sign-out that a refused token calls.
   */
  readonly isBackgroundRun?: boolean;
}

/** Owns every store. A store gets only what it names in its own owner interface. */
export class RootStore {
  /** Of the start-up. */
  loadingState: LoadingState = LoadingState.LOADING;

  readonly isBackgroundRun: boolean;
  private readonly life = new AbortController();
  /** Aborted by `dispose`. Stores hand it to their reactions and end their own listeners with it. */
  readonly lifetime = this.life.signal;

  readonly appVersionStore: AppVersionStore;
  readonly regionStore: RegionStore;
  readonly configStore: ConfigStore;
  readonly myProjectsStore: MyProjectsStore;
  readonly authStore: AuthStore;
  readonly userStore: UserStore;
  readonly offerStore: OfferStore;
  readonly photoStore: PhotoStore;
  readonly cartStore: CartStore<Delivery>;
  readonly deliveryStore: DeliveryStore;
  readonly deliveryFormStore: DeliveryFormStore;
  readonly paymentStore: PaymentStore;
  readonly purchasesStore: PurchasesStore;
  readonly reviewStore: ReviewStore;
  readonly smartStore: SmartStore;
  readonly editorStore: EditorStore;
  readonly submitOrderStore: SubmitOrderStore;
  readonly uploadStore: UploadStore;
  readonly debugStore: DebugStore;

  /**
   * The order matters: a constructor may read the stores built before its own, and the region store fills
   * `RegionConfig` for all that follow.
   */
  constructor(
    readonly services: AppServices,
    { isBackgroundRun = false }: RootStoreOptions = {},
  ) {
    this.isBackgroundRun = isBackgroundRun;
    makeObservable(this, { loadingState: observable, showMessageOnRestart: action });

    this.appVersionStore = new AppVersionStore(this);
    this.regionStore = new RegionStore(this);
    this.configStore = new ConfigStore(this);
    this.myProjectsStore = new MyProjectsStore(this);
    this.authStore = new AuthStore(this);
    this.userStore = new UserStore(this);
    this.offerStore = new OfferStore(this);
    this.photoStore = new PhotoStore(this);
    this.cartStore = new CartStore(this);
    this.deliveryStore = new DeliveryStore(this);
    this.deliveryFormStore = new DeliveryFormStore(this);
    this.paymentStore = new PaymentStore(this);
    this.purchasesStore = new PurchasesStore(this);
    this.reviewStore = new ReviewStore(this);
    this.smartStore = new SmartStore(this);
    this.editorStore = new EditorStore({
      services,
      isBackgroundRun,
      appVersionStore: this.appVersionStore,
      dependencies: this.getEditorStoreDependencies(),
    });
    this.submitOrderStore = new SubmitOrderStore(this);
    this.uploadStore = new UploadStore(services, this.photoStore, this.getUploadStoreDependencies());
    this.debugStore = new DebugStore(this);
  }

  /** A step that throws is reported; the start always ends on a usable screen. */
  readonly initApp = flow(function* (this: RootStore) {
    let patience: Promise<void> | undefined;
    // One patience for all answers of the back ends together.
    const waitForBackend = (step: Promise<void>) => waitWithPatience(step, (patience ??= startPatience()));
    const steps = [
      () => this.configStore.init(),
      () => waitForBackend(this.appVersionStore.init()),
      () => this.authStore.init(),
      () => waitForBackend(this.userStore.init()),
      () => this.myProjectsStore.init(),
      () => waitForBackend(this.smartStore.init()),
    ];
    for (const step of steps) {
      try {
        yield* wait(step());
      } catch (error) {
        this.services.errorTracking.logError(error);
      }
    }
    this.loadingState = LoadingState.DONE;
    // A session that ended during this start leaves its message for the next one.
    if (!this.authStore.isRestartingApp) this.showMessageOnRestart();
  }).bind(this);

  /** The sign-out restarts the app, so the reason that it gives can be shown only now. */
  showMessageOnRestart(): void {
    const { storage } = this.services;
    const text1 = storage.getSignOutMessageToDisplay();
    if (!text1) return;
    toast.show({ type: 'warning', text1 });
    storage.deleteSignOutMessageToDisplay();
  }

  /** For a background run that has ended; the foreground stores live as long as the process. */
  dispose(): void {
    this.life.abort();
  }

  // Records that several stores hold

  createDelivery(json: DeliveryJson): Delivery {
    return new Delivery(json, this.regionStore);
  }

  createPrices(json: PricesJson): Prices {
    return new Prices(json);
  }

  createInvoiceData(json: InvoiceDataJson): InvoiceData {
    const data = new InvoiceData();
    data.updateFromJSON(json);
    return data;
  }

  private getEditorStoreDependencies(): EditorStoreDependencies {
    const { photoStore, myProjectsStore, authStore, cartStore, offerStore, smartStore } = this;
    return {
      getSessionId: async () => {
        const wasSignedIn = authStore.isSignedIn;
        const sessionId = await authStore.getTarnwellSessionId();
        if (sessionId || !wasSignedIn) return sessionId ?? '';
        const message = 'Session id not found';
        if (authStore.getTarnwellSessionIdLoadingState === LoadingState.NO_CONNECTION) {
          throw new HttpClientError(message, 'ECONNREFUSED', undefined, {});
        }
        // Whoever was signed out by this has been told.
        const type = authStore.isSignedIn ? 'notify' : 'silent';
        throw new MobileError({ message, type, originalError: new Error(message) });
      },
      photoStore,
      storeImportantBoundingBoxes: PhotoUtil.photoImportantBoundingBoxesUpdater(photoStore.sync, this.services.storage),
      myProjectsStore,
      authStore,
      cartStore,
      offerStore,
      smartStore,
    };
  }

  private getUploadStoreDependencies(): UploadStoreDependencies {
    const { editorStore, cartStore, myProjectsStore } = this;
    return {
      uploadPhotoData: async ({ project, photo, policy }) => {
        await editorStore.uploadPhotoToCloud(project.id, photo, policy.overwrite, project.editorType);
      },
      getUploadedPhotosForProject: ({ id, editorType }) => editorStore.getPhotosFromCloudForProject(id, editorType),
      getAllSelectedPhotosUsedInProject: ({ id, editorType }) =>
        editorStore.getAllSelectedPhotosInProject(id, editorType),
      getPhotoLimitations: ({ id, editorType }) => editorStore.getInstanceConfiguration(id, editorType),
      cartStore,
      myProjectsStore,
    };
  }
}
