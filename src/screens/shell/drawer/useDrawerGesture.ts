import type { UseDrawerGesture } from './drawerGesture';

/** On phones the drawer follows the finger by itself. */
export const useDrawerGesture: UseDrawerGesture = () => undefined;
