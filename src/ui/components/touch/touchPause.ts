/** In milliseconds: a screen, a sheet and the drawer stand by then, and a hasty finger has tapped twice. */
export const touchPause = 350;
