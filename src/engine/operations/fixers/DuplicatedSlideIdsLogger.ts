import { SlideDataId } from '@/engine/lookup/SlideDataId';
import { BasePresentationLogger } from './BasePresentationLogger';

/** Reports slides that share an id: look-ups by id reach only the first of them. */
export class DuplicatedSlideIdsLogger extends BasePresentationLogger {
  log(): void {
    const { logs } = SlideDataId.checkAndRepairDuplicatedSlideIds(this.appModels.presentation, {});
    if (logs.length > 0) this.logMessage(`logger: ${this.loggerString}\n${logs.join('\n')}`);
  }
}
