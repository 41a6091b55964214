/** A photobook's first slide is its cover, the others are its block. One that has only one of the two uses it for all. */
export function pickPhotobookPart<T>(slideIndex: number, cover: T | null, block: T | null): T | null {
  if (!cover || !block) return cover ?? block;
  return slideIndex === 0 ? cover : block;
}
