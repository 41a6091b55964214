/*
 * Describes the part of the editor store that its flows receive as an argument, so that a flow
 * depends on these members and not on the whole store. Flows read what is open through the
 * read-only members, write `product` and `productFamily` directly, and hand over a whole project
 * through `updateFromJSON`. `StateHost` adds the loading states that a flow may set.
 */
import type { EditorType } from '@/common/EditorType';
import type { LoadingState } from '@/common/LoadingState';
import type { YolEditorBridge } from '@/editor/bridge/YolEditorBridge';
import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import type { ProjectSource } from '@/editor/kinds/ProjectSource';
import type { VariantInfo } from '@/editor/kinds/VariantInfo';
import type { Presentation } from '@/editor/presentation/Presentation';
import type { Product } from '@/editor/project/Product';
import type { ProductFamily } from '@/editor/project/ProductFamily';
import type { Project } from '@/editor/project/Project';
import type { AppServices } from '@/services/AppServices';
import type { EditorStoreDependencies } from './EditorStoreDependencies';

/** What all flows of the editor store work with. Each says beside itself what else it needs. */
export interface FlowHost {
  readonly services: Pick<AppServices, 'analytics' | 'errorTracking'>;
  readonly dependencies: EditorStoreDependencies;
  /**
   * Writable with `product`, as both are filled before a project exists: `createNewProject` builds
   * the project from the two and throws while either is null.
   */
  productFamily: ProductFamily | null;
  product: Product | null;
  readonly project: Project | null;
  readonly presentation: Presentation | null;
  readonly projectSource: ProjectSource | null;
  readonly tarnwellProductId: string | null;
  readonly productGroup: string | null;
  getEditorBridge(options: { readonly editorType: EditorType }): YolEditorBridge;
  setVariantInfo(variant: VariantInfo): void;
  updateFromJSON(segments: EditorSegments): void;
}

/** The names of the loading states that flows set. */
export type StateHost<Name extends string> = FlowHost & Record<Name, LoadingState>;
