/** Phones have photo apps and settings of their own. */
export const DevicePanel = (): null => null;
