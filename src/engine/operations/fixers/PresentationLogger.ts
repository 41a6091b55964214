/*
 * Creates each kind of logger in turn for the given document and lets it report. Nothing is
 * returned, since the loggers send their own messages.
 */
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { DuplicatedSlideIdsLogger } from './DuplicatedSlideIdsLogger';
import type { LoggerOptions } from './BasePresentationLogger';
import { DuplicatedCompIdsLogger } from './DuplicatedCompIdsLogger';

/**
 * Fits only classes that can be created with new, so the abstract base logger can't be entered in
 * the list by mistake.
 */
type LoggerKind = new (options: LoggerOptions, appModels: EditorSegments) => { log(): void };

const loggerKinds: readonly LoggerKind[] = [DuplicatedCompIdsLogger, DuplicatedSlideIdsLogger];

/** Looks a document over for damage that nothing mends. */
export class PresentationLogger {
  static run(options: LoggerOptions, appModels: EditorSegments): void {
    for (const kind of loggerKinds) PresentationLogger.runLogger(kind, appModels, options);
  }

  static runLogger(Logger: LoggerKind, appModels: EditorSegments, options: LoggerOptions): void {
    new Logger(options, appModels).log();
  }
}
