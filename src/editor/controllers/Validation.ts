import { PresentationValidationStatus } from '@/editor/kinds/PresentationValidationStatus';
import { haptics } from '@/platform/haptics';
import { router } from '@/platform/router';

export interface ValidationHost {
  readonly presentation: { readonly validationStatus: PresentationValidationStatus } | null;
}

/** Decides whether the open project may be ordered. */
export class Validation {
  constructor(private readonly editorStore: ValidationHost) {}

  /** Leaves out what the customer has accepted already. A project that is refused opens the screen that says why. */
  validateProject(skippedStatuses: readonly PresentationValidationStatus[] = []): boolean {
    const status = this.editorStore.presentation?.validationStatus ?? PresentationValidationStatus.OK;
    if (status === PresentationValidationStatus.OK || skippedStatuses.includes(status)) return true;
    this.showValidationError(status);
    return false;
  }

  showValidationError(reason: PresentationValidationStatus): void {
    router.navigate(`/editor/presentation/validation?reason=${reason}`);
    haptics.warn();
  }
}
