export const AppUpdateState = {
  CURRENT: 'CURRENT',
  UPDATE_RECOMMENDED: 'UPDATE_RECOMMENDED',
  UPDATE_REQUIRED: 'UPDATE_REQUIRED',
} as const;

export type AppUpdateState = (typeof AppUpdateState)[keyof typeof AppUpdateState];
