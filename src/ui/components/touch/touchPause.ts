/** In milliseconds: a screen, a sheet and the drawer stand by then, and a hasty finger has tapped twice. */
export const touchPause = 350;

/** In milliseconds: also a slow second tap has come by then. */
export const longTouchPause = 800;
