import type { EditorBridgeDependencies as ProcessDependencies } from '@/engine/ports/EditorBridgeDependencies';
import type { HttpResponse } from '@/platform/http';

export interface EditorBridgeDependencies extends ProcessDependencies {
  /** Beside the living app, whose open project stands on the engine's set-up. */
  readonly isBackgroundRun: boolean;
  /** The next `getSessionId` then asks for a new one. */
  forgetSessionId(): void;
  /** Is told every answer of the editor back end that may be told. */
  analyticsApiCallEventLogger(response: HttpResponse): void;
}
