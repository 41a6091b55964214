/** Whether people here mostly point with a mouse or a touchpad. */
export const hasMouse = (): boolean => window.matchMedia('(pointer: fine)').matches;
