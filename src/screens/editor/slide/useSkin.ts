import { useMemo } from 'react';
import type { Slide } from '@/editor/presentation/Slide';
import type { SkinLayer } from '@/editor/project/SkinLayer';
import type { WorkspacePage } from '@/editor/project/WorkspacePage';
import { SkinLayerUtil, type SlideStyle } from '@/screens/editor/geometry/SkinLayerUtil';
import { useStores } from '@/stores/useStores';

export interface SlideSkin {
  /** The format whose width in millimetres gives the scale. */
  readonly workspacePage: WorkspacePage | undefined;
  /** Width to height of the slide with all that surrounds it. */
  readonly wrapperAspectRatio: number;
  /** Width to height of the slide alone. */
  readonly slideAspectRatio: number;
  readonly layers: readonly SkinLayer[];
  readonly slideStyle: SlideStyle | undefined;
}

const noLayers: readonly SkinLayer[] = [];

/** What surrounds a slide, and where the slide lies in it. Without its place in the presentation a slide has no skin. */
export function useSkin(slide: Slide, slideIndex?: number): SlideSkin {
  const { project, productFamily } = useStores().editorStore;
  // A slide that is still on the screen while its project is being closed has no format any more.
  const workspace = project && slide.workspace;
  const parameters = project?.globalParameters;
  const productType = productFamily?.productType;
  return useMemo(() => {
    const isPlaced = slideIndex !== undefined && productType !== undefined;
    const workspacePage = isPlaced
      ? workspace?.getWorkspacePageBySlideIndex(slideIndex, productType)
      : workspace?.pages[0];
    const layers = (isPlaced && parameters?.getAssociatedSkinPage(slideIndex, productType)?.layers) || noLayers;
    const [firstLayer] = layers;
    // A slide beyond the product's formats is an empty square.
    const wrapperAspectRatio = firstLayer?.aspectRatio ?? workspacePage?.aspectRatio ?? 1;
    return {
      workspacePage,
      wrapperAspectRatio,
      slideAspectRatio: SkinLayerUtil.getSlideAspectRatio(firstLayer, wrapperAspectRatio),
      layers,
      slideStyle: firstLayer && SkinLayerUtil.getSlideStyle(firstLayer),
    };
  }, [workspace, slideIndex, parameters, productType]);
}
