import { type Href, router } from '@/platform/router';

/** Opens the screen that an address from outside names, with its list below for the way back. */
export const openAddress = (address: string): void => router.navigate(address as Href, { withAnchor: true });
