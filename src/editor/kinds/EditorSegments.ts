import type { AssetsModel } from '@/engine/assets/AssetsModel';
import type { SmartCreationParams } from '@/engine/smart/build/SmartCreationParams';
import type * as Engine from './Engine';

/** The documents of the open project as they go to the engine and come back from it. */
export interface EditorSegments extends Engine.EditorSegments {
  assets?: AssetsModel;
  /** Of smart photobooks only. */
  smart?: SmartCreationParams;
}
