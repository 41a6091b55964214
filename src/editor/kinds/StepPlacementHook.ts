/** Where a component stands around its step. */
export { CommonStepHook as StepPlacementHook } from '@/engine/constants/CommonStepHook';
