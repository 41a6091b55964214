/*
 * Keeps what a fixer needs during a run and turns what it collected into a result. The call to
 * setup has to come before fix, since getAppModels throws while no document is set. While fixing,
 * a subclass records items through the two add methods, and getResultToReturn derives the outcome
 * from those two lists.
 */
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { FixingErrorType } from './DetailedFixingErrors';
import { FixingResult } from './FixingResult';
import type { FixerResult } from './FixingSummary';

export interface FixerOptions {
  sendErrorLogs?: boolean;
  [option: string]: unknown;
}

/** Mends one kind of damage in place. Built anew for every run, since it collects what it did. */
export abstract class BasePresentationFixer {
  autoFixedItems: Record<string, unknown>[] = [];
  criticalUnfixedItems: { details: string }[] = [];
  /**
   * Selects the message under which critical items are reported, so a subclass that records such
   * items sets its own type.
   */
  fixingErrorType: FixingErrorType = FixingErrorType.UNKNOWN;
  options: FixerOptions = {};
  appModels: EditorSegments | null = null;

  setup(options: FixerOptions, appModels: EditorSegments): void {
    this.options = options;
    this.appModels = appModels;
  }

  abstract fix(): FixerResult;

  log(text: string): void {
    console.log(text);
  }

  addToAutofixedItems(item: Record<string, unknown>): void {
    this.autoFixedItems.push(item);
  }

  addToCriticalItems(item: { details: string }): void {
    this.criticalUnfixedItems.push(item);
  }

  getResultToReturn(): FixerResult {
    return {
      result: this.getFixingResult(),
      errorType: this.fixingErrorType,
      criticalErrorsDetails: this.criticalUnfixedItems.map(({ details }) => details),
    };
  }

  getFixingResult(): FixingResult {
    // Critical items outweigh mended ones: two mended and one critical still give
    // CRITICAL_ERRORS_FOUND.
    if (this.criticalUnfixedItems.length > 0) return FixingResult.CRITICAL_ERRORS_FOUND;
    return this.autoFixedItems.length > 0 ? FixingResult.FIXED_AUTOMATICALLY : FixingResult.NOTHING_TO_DO;
  }

  protected getAppModels(): EditorSegments {
    if (!this.appModels) throw new Error('appModels is not set');
    return this.appModels;
  }
}
