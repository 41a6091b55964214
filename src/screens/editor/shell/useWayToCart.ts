import { EditorMode } from '@/common/EditorMode';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';

const goToCart = () => router.dismissTo('/cart');

/**
 * A project from the cart is left by updating the cart. One that was ordered elsewhere meanwhile is no longer there, and
 * can only be left as it is: that way is answered here. For observers.
 */
export function useWayToCart(): (() => void) | undefined {
  const { editorStore, cartStore, purchasesStore } = useStores();
  const { mode, project } = editorStore;
  if (mode !== EditorMode.EDIT_FROM_CART || !project || cartStore.getOrderByUuid(project.id)) return undefined;
  return purchasesStore.hasOrdered(project.id) ? goToCart : undefined;
}
