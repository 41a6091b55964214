/*
 * Reads the components out of a layout's raw JSON and keeps the id, type and frame of each, with
 * defaults for what is absent. The raw JSON is held beside them and handed back as it came, so the
 * defaults never get into it.
 */
import { isRecord } from '@/common/isRecord';
import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import type { LayoutComponent } from '@/engine/operations/layout/LayoutComponent';

/** A component of a layout, as the layout's picture needs it. */
export interface LayoutFragmentComponent extends ComponentFrame {
  readonly id: string;
  readonly type: string;
}

type StoredComponent = Partial<LayoutComponent> & { readonly id?: string };

/** The content of a layout. */
export class PresentationFragment {
  readonly components: readonly LayoutFragmentComponent[];

  constructor(private readonly originalJson: unknown) {
    const components = isRecord(originalJson) ? originalJson['components'] : undefined;
    // An empty array passes and gives a layout with no components; a missing list throws.
    if (!Array.isArray(components)) throw new Error('A layout came without components');
    this.components = (components as readonly StoredComponent[]).map(readComponent);
  }

  /** As it was downloaded. */
  toServerJSON(): unknown {
    return this.originalJson;
  }
}

const readComponent = (component: StoredComponent, index: number): LayoutFragmentComponent => {
  // Defaults replace undefined but not null. The third component, at index 2, gets the id "2" if
  // it has none.
  const { id = String(index), type = '', x = 0, y = 0, width = 0, height = 0, rotation = 0 } = component;
  return { id, type, x, y, width, height, rotation };
};
