import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import { notBuilt } from '@/editor/util/notBuilt';

/** A component of a layout, as the layout's picture needs it. */
export interface LayoutFragmentComponent extends ComponentFrame {
  readonly id: string;
  readonly type: string;
}

/** The content of a layout. */
export class PresentationFragment {
  readonly components: readonly LayoutFragmentComponent[] = [];

  constructor(_originalJson: unknown) {}

  /** As it was downloaded. */
  toServerJSON(): unknown {
    return notBuilt();
  }
}
