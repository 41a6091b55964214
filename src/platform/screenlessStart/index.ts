import Constants from 'expo-constants';

/** The system started this process for a silent message or a task; nobody sees a screen. */
export const isStartedWithoutScreens: boolean = Constants.isHeadless;
