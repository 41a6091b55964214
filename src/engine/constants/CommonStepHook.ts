/** Where a step component stands relative to its step. */
export const CommonStepHook = {
  DEFAULT: 'default',
  ABOVE_STEP: 'aboveStep',
  BELOW_STEP: 'belowStep',
} as const;

export type CommonStepHook = (typeof CommonStepHook)[keyof typeof CommonStepHook];
