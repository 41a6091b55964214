/*
 * Gathers the results of a run and words the critical ones for a report. Results are kept in the
 * order in which they were added, and messages are built only on request, from the table given to
 * the constructor.
 */
import { DetailedFixingError, FixingErrorType } from './DetailedFixingErrors';
import { FixingResult } from './FixingResult';

/** What one fixer did. */
export interface FixerResult {
  result: FixingResult;
  errorType: FixingErrorType;
  criticalErrorsDetails: string[];
}

/** What a run of fixers did, in their order. */
export class FixingSummary {
  private readonly results: FixerResult[] = [];

  constructor(private readonly detailedErrors: readonly DetailedFixingError[]) {}

  addFixerResult(result: FixerResult): void {
    this.results.push(result);
  }

  getFixersResults(): FixerResult[] {
    // This is the inner list, not a copy, so changes made by a caller show in the summary.
    return this.results;
  }

  doesCriticalErrorsFound(): boolean {
    return this.results.some(isCritical);
  }

  getDetailedCriticalFixingErrors(): DetailedFixingError[] {
    return this.results
      .filter(isCritical)
      .map(({ errorType, criticalErrorsDetails }) => this.getError(errorType, criticalErrorsDetails.join('\n')));
  }

  getError(type: FixingErrorType, details: string): DetailedFixingError {
    const entryOf = (wanted: FixingErrorType) => this.detailedErrors.find((entry) => entry.type === wanted);
    // A type without an entry falls back to UNKNOWN, and the returned error then carries that
    // type. A table that lacks UNKNOWN as well makes this throw.
    const entry = entryOf(type) ?? entryOf(FixingErrorType.UNKNOWN);
    if (!entry) throw new Error('DetailedFixingError not found');
    return new DetailedFixingError(entry.type, details ? `${entry.message}\n${details}` : entry.message);
  }
}

function isCritical({ result }: FixerResult): boolean {
  return result === FixingResult.CRITICAL_ERRORS_FOUND;
}
