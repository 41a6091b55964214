import { SM } from '@/engine/settings/SM';
import type { ContentImageOrnament } from '@/engine/smart/records/ContentImageOrnament';

/** The ornament itself, or a copy without its frame image when the catalogue doesn't know that one. */
export function withoutMissingFrame(ornament: ContentImageOrnament): ContentImageOrnament {
  const { bitmapFrame, ...others } = ornament;
  return !bitmapFrame || SM.assets.getFrameById(bitmapFrame.bitmapFrameId) ? ornament : others;
}
