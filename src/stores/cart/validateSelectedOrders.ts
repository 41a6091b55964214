import { EditorType } from '@/common/EditorType';
import { LoadingState } from '@/common/LoadingState';
import { wait } from '@/common/wait';
import { t } from '@/i18n/t';
import { toast } from '@/platform/toast';
import { getFailureState } from '@/services/api/getFailureState';
import type { ErrorReports } from '@/services/errorTracking/BugsnagErrorTrackingService';
import type { Order } from './Order';

export interface ProjectSource {
  /** False when the project is gone, and nothing when nobody answers; any other failure is thrown. */
  checkProjectExists(editorType: EditorType, projectId: string, onMissing: () => void): Promise<boolean | undefined>;
}

interface ValidationHost {
  readonly services: { readonly errorTracking: ErrorReports };
  readonly selectedOrders: readonly Order[];
  orderValidationLoadingState: LoadingState;
  removeOrder(orderId: number): Promise<void>;
}

/** Whether all selected projects still exist. The first that doesn't leaves the cart, and the customer is told. */
export function* validateSelectedOrders(cart: ValidationHost, editorStore: ProjectSource) {
  let state: LoadingState = LoadingState.DONE;
  cart.orderValidationLoadingState = LoadingState.LOADING;
  try {
    for (const { id, uuid } of cart.selectedOrders.filter((order) => order.uuid)) {
      const exists = yield* wait(editorStore.checkProjectExists(EditorType.YOL, uuid, () => undefined));
      // Asked about each of many projects, a silent back end would hold up the order for as many minutes.
      if (exists === undefined) return true;
      if (exists) continue;
      yield* wait(cart.removeOrder(id));
      toast.show({ type: 'error', text1: t('editor:projectErrorExpired.text') });
      return false;
    }
    return true;
  } catch (error) {
    state = getFailureState(error, cart.services.errorTracking);
    return false;
  } finally {
    cart.orderValidationLoadingState = state;
  }
}
