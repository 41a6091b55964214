import type { LoadingState } from '@/common/LoadingState';
import type { ApiResponse } from '@/services/api/ApiResponse';
import type { AppServices } from '@/services/AppServices';
import type { CartJson } from './CartJson';
import type { Order } from './Order';

/** Of one order. */
export interface SelectionRow {
  readonly orderId: number;
  readonly uuid: string;
  readonly selected: boolean;
}

export type SelectionState = readonly SelectionRow[];

/** What everything that changes the cart works with. Each says beside itself what else it needs. */
export interface CartHost {
  readonly services: Pick<AppServices, 'api' | 'errorTracking'>;
  readonly selectionState: SelectionState;
  getOrderById(id: number): Order | undefined;
  requestCart(send: (_state: SelectionState) => PromiseLike<ApiResponse<CartJson>>): Promise<ApiResponse<CartJson>>;
  requestCart<Data>(
    send: (_state: SelectionState) => PromiseLike<ApiResponse<Data>>,
    takeCart: (data: Data) => CartJson | null | undefined,
  ): Promise<ApiResponse<Data>>;
  fetchCartExclusionMessage(): Promise<void>;
}

/** For changes that an order shows at once. */
export interface ChangingCartHost extends CartHost {
  /** How long the shop is told nothing, in case more taps follow. In milliseconds. */
  readonly debounceWait: number;
  /** Ends the progress of the order, unless something else of it is still on its way. */
  endChange(orderId: number, state: LoadingState): void;
}
