import { EditorMode } from '@/common/EditorMode';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';

const goToCart = () => router.dismissTo('/cart');

/**
 * A project from the cart is left by updating the cart. One that has no pictures left can't be ordered, and one that was
 * ordered elsewhere meanwhile is no longer there. Both can only be left as they are: that way is answered here. For
 * observers.
 */
export function useWayToCart(): (() => void) | undefined {
  const { editorStore, cartStore, purchasesStore } = useStores();
  const { mode, project, presentation } = editorStore;
  if (mode !== EditorMode.EDIT_FROM_CART || !project) return undefined;
  const wasOrdered = !cartStore.getOrderByUuid(project.id) && purchasesStore.hasOrdered(project.id);
  return wasOrdered || presentation?.hasPictures === false ? goToCart : undefined;
}
