/*
 * Names the few members of the other stores that the cart works with, so that the cart depends on
 * shapes and not on whole stores. CartStore reaches them through its rootStore.
 */
import type { Region } from '@/common/Region';
import type { AppServices } from '@/services/AppServices';
import type { OrderHistory } from './findLostOrder';
import type { VariantSource } from './orderRequests';
import type { ProjectSource } from './validateSelectedOrders';

export interface DeliveryRecord {
  toServerJSON(): object;
}

export interface CartStoreOwner<Delivery extends DeliveryRecord = DeliveryRecord> {
  readonly services: Pick<AppServices, 'api' | 'storage' | 'errorTracking' | 'analytics'>;
  readonly regionStore: { readonly activeRegion: Region };
  /**
   * The cart calls fetchUser before fetching itself when the id is falsy, so a null user and an id
   * of 0 both trigger it.
   */
  readonly userStore: { readonly user: { readonly id: unknown } | null; fetchUser(): Promise<boolean> };
  readonly myProjectsStore: {
    readonly projectsAddedToCart: readonly string[];
    removeProjectsAddedToCart(projectIds: readonly string[]): void;
  };
  readonly smartStore: {
    readonly crossSelling: {
      readonly projectPropositions: readonly unknown[];
      loadSavedPropositionsAndClearThemFromObsolete(): void;
    };
  };
  readonly offerStore: VariantSource;
  readonly purchasesStore: OrderHistory;
  readonly editorStore: ProjectSource;
  /**
   * Runs before the cart changes anything, so a throw here leaves the old cart whole.
   */
  createDelivery(json: object): Delivery;
}
