/** A page always has a screen, also one that is under test. */
export const useIsWithoutScreens = (): boolean => false;
