export type EditorEventLevel = 'log' | 'info' | 'warning' | 'error' | 'debug' | 'fatal';

export interface EditorEngineEvent {
  event?: string;
  error?: unknown;
  level?: EditorEventLevel;
  trackAsError?: boolean;
  trackAsAnalytics?: boolean;
  showToUser?: boolean;
  showInConsole?: boolean;
  data?: Record<string, unknown>;
}

type ConsoleFunction = (...data: unknown[]) => void;

/** Takes every event that the engine reports, and discards it. */
export class YolEditorEventLogger {
  static isInitialized = false;

  static init(): void {
    YolEditorEventLogger.isInitialized = true;
  }

  static handleEvent(_event: EditorEngineEvent): void {}

  static getConsoleFunction(level?: string): ConsoleFunction {
    switch (level) {
      case 'info':
        return console.info;
      case 'warning':
        return console.warn;
      case 'error':
      case 'fatal':
        return console.error;
      case 'debug':
        return console.debug;
      default:
        return console.log;
    }
  }
}
