/**
 * The engine's shared objects. The set-up fills the slots once; the engine reads them at call time.
 *
 * This file must not know the classes that the slots hold, since those stand on it. So each class declares its own
 * slot beside itself:
 *
 *     declare module '@/engine/base/SG' {
 *       interface EngineSlots {
 *         trimOverflowedText?: TrimOverflowedText;
 *       }
 *     }
 */
// oxlint-disable-next-line typescript/no-empty-object-type
export interface EngineSlots {}

export const SG: EngineSlots = {};
