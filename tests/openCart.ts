import { LoadingState } from '@/common/LoadingState';
import { CartStore } from '@/stores/cart/CartStore';
import { sampleOrder } from '@/stores/cart/sampleCart';
import { fakeServices } from './fakeServices';
import { SlowShop } from './SlowShop';

/** The cart of somebody who is signed in, already fetched, at a shop whose answers the test holds back. */
export function openCart(orders = [sampleOrder(1), sampleOrder(2), sampleOrder(3)], api: object = {}) {
  const shop = new SlowShop();
  shop.change({ orders });
  const services = fakeServices({ ...shop.api, ...api });
  const myProjectsStore = {
    projectsAddedToCart: orders.map(({ uuid }) => uuid),
    removeProjectsAddedToCart(uuids: readonly string[]) {
      this.projectsAddedToCart = this.projectsAddedToCart.filter((uuid) => !uuids.includes(uuid));
    },
  };
  const rootStore = {
    services,
    regionStore: { activeRegion: 'pl' as const },
    userStore: { user: { id: 7 }, fetchUser: async () => true },
    myProjectsStore,
    smartStore: {
      crossSelling: { projectPropositions: [], loadSavedPropositionsAndClearThemFromObsolete: () => undefined },
    },
    offerStore: {
      offer: { variants: [{ id: 11, virtualProductHash: 'hash' }] },
      renewOffer: async (_longestAge: number): Promise<void> => undefined,
    },
    purchasesStore: {
      askForPurchasedCarts: async (): Promise<LoadingState> => LoadingState.DONE,
      getPurchasedCartById: (_id: number): object | undefined => undefined,
    },
    editorStore: { checkProjectExists: async (): Promise<boolean | undefined> => true },
    createDelivery: (json: object) => ({ toServerJSON: () => json }),
  };
  const store = new CartStore(rootStore);
  store.updateFromJson(shop.cart);
  const order = (id: number) => store.getOrderById(id)!;
  const optionOf = (orderId: number, index: number) => order(orderId).addonOptions[index]!;
  return { shop, store, services, rootStore, order, optionOf };
}
