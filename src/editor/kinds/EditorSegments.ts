import type { AssetsModel } from '@/engine/assets/AssetsModel';
import type * as Engine from './Engine';
import type { SmartSegment } from './SmartSegment';

/** The documents of the open project as they go to the engine and come back from it. */
export interface EditorSegments extends Engine.EditorSegments {
  assets?: AssetsModel;
  /** Of smart photobooks only. */
  smart?: SmartSegment;
}
