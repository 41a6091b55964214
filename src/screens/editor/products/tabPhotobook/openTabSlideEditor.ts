import type { PageSide } from '@/editor/kinds/PagePosition';
import { router } from '@/platform/router';

/** Shows a page of the slide that the store names as focused. */
export const openTabSlideEditor = (initialPage: PageSide): void =>
  router.navigate({ pathname: '/editor/presentation/tab-slide-editor', params: { initialPage } });
