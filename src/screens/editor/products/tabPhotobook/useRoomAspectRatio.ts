import type { Slide } from '@/editor/presentation/Slide';
import { useSkin } from '@/screens/editor/slide/useSkin';
import { useStores } from '@/stores/useStores';

/**
 * Width to height of the room that each slide of the book fits in. The cover is wider than the pages by its spine, but
 * lists need cards of one height. For observers.
 */
export function useRoomAspectRatio(slide: Slide): number {
  const [cover = slide, spread = cover] = useStores().editorStore.presentation?.slides ?? [];
  return Math.min(useSkin(cover, 0).wrapperAspectRatio, useSkin(spread, 1).wrapperAspectRatio);
}
