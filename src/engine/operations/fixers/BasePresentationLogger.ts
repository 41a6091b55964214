import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import type { EditorSegments } from '@/engine/model/EditorSegments';

export interface LoggerOptions {
  /** Names the run in the reports. */
  loggerString?: string;
}

/** Reports one kind of damage that no fixer mends, and changes nothing. */
export abstract class BasePresentationLogger {
  constructor(
    readonly options: LoggerOptions,
    readonly appModels: EditorSegments,
  ) {}

  abstract log(): void;

  logMessage(event: string): void {
    YolEditorEventLogger.handleEvent({ event, level: 'warning', trackAsError: true });
  }

  logError(error: unknown): void {
    YolEditorEventLogger.handleEvent({
      error,
      level: 'warning',
      trackAsError: true,
      data: { extra: { logger: this.loggerString } },
    });
  }

  protected get loggerString(): string {
    return this.options.loggerString ?? '';
  }
}
