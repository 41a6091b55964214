/**
 * Names the possible outcomes of a fixer, as values and type.
 */
export const FixingResult = {
  NOTHING_TO_DO: 'nothingToDo',
  FIXED_AUTOMATICALLY: 'fixedAutomatically',
  CRITICAL_ERRORS_FOUND: 'criticalErrorsFound',
} as const;

export type FixingResult = (typeof FixingResult)[keyof typeof FixingResult];
