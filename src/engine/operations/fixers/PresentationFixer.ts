/*
 * Runs fixers one after another on the same document and returns a summary of their results. The
 * default fixers come from a factory that is called for each run, because a fixer keeps what it
 * collected. Before setupDefaultFixers is called, and again after dispose, the factory gives no
 * fixers and a default run ends with an empty summary.
 */
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { YolModule } from '@/engine/modules/YolModule';
import type { BasePresentationFixer, FixerOptions } from './BasePresentationFixer';
import { type DetailedFixingError, DetailedFixingErrors } from './DetailedFixingErrors';
import { FixingSummary } from './FixingSummary';

declare module '@/engine/base/SG' {
  interface EngineSlots {
    presentationFixer?: PresentationFixer;
  }
}

type FixersFactory = (appModels: EditorSegments) => BasePresentationFixer[];

const defaultOptions: FixerOptions = { sendErrorLogs: true };
const noFixers: FixersFactory = () => [];

/** Mends presentations after they were built, opened or adapted. */
export class PresentationFixer extends YolModule {
  private createDefaultFixers = noFixers;

  constructor(private detailedErrors: readonly DetailedFixingError[]) {
    super();
  }

  /** In the order in which they are to run. */
  setupDefaultFixers(factory: FixersFactory): void {
    this.createDefaultFixers = factory;
  }

  runDefaultFixers(options: FixerOptions, appModels: EditorSegments): FixingSummary {
    return this.run(this.createDefaultFixers(appModels), options, appModels);
  }

  /** A fixer that fails ends the run; what those before it mended stays. */
  run(
    fixers: readonly BasePresentationFixer[] | null | undefined,
    options: FixerOptions,
    appModels: EditorSegments,
  ): FixingSummary {
    const summary = new FixingSummary(this.detailedErrors);
    for (const fixer of fixers ?? []) {
      // The caller's options come last and win: {} leaves sendErrorLogs at true, { sendErrorLogs:
      // false } turns it off.
      fixer.setup({ ...defaultOptions, ...options }, appModels);
      // Each fixer sets to work only when the one before it is done, so it sees the document as
      // already mended by that one.
      summary.addFixerResult(fixer.fix());
    }
    return summary;
  }

  dispose(): void {
    this.createDefaultFixers = noFixers;
    this.detailedErrors = [];
  }
}

export function PresentationFixerInitializer(): PresentationFixer {
  return new PresentationFixer(DetailedFixingErrors);
}
