import type { PresentationValidationStatus } from '@/editor/kinds/PresentationValidationStatus';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import { useStores } from '@/stores/useStores';
import { useCancellableFlow } from '@/ui/navigation/useCancellableFlow';

/**
 * Sends the open project to the cart, passing over what the person has accepted. Another press of the same control
 * starts anew.
 */
export function useSubmitOrder(options?: Parameters<typeof useCancellableFlow>[0]) {
  const { submitOrderStore, services } = useStores();
  const { execute, cancel } = useCancellableFlow(options);
  const submitOrder = (accepted?: readonly PresentationValidationStatus[]) => {
    execute(submitOrderStore.submitOrder(accepted)).catch((error: unknown) => {
      if (!ErrorHandler.isCanceled(error)) services.errorTracking.logError(error);
    });
  };
  return { submitOrder, cancel };
}
