import { LoadingState } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { toast } from '@/platform/toast';

/** For a small change that is taken back for lack of a connection: no display says why, or only until the cart comes. */
export function showMissingConnection(state: LoadingState): void {
  if (state !== LoadingState.NO_CONNECTION) return;
  toast.show({ type: 'warning', text1: t('common:defaultNoInternetTitle.text') });
}
