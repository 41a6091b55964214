/*
 * Opens the confirmation route for one project; nothing is removed here.
 */
import { router } from '@/platform/router';

export const askToRemove = (projectId: string): void =>
  router.navigate({ pathname: '/my-projects/remove-confirmation', params: { projectId } });
