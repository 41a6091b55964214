interface SlideWithSlots {
  readonly emptyImageSlots: { readonly length: number };
}

/**
 * The first slides and the last one, as few as have room for the photos and make a product that is long enough. All of
 * them when they don't suffice.
 */
export function takeNeededSlides<Slide extends SlideWithSlots>(
  slides: readonly Slide[],
  photoCount: number,
  isLongEnough: (slideCount: number) => boolean,
): readonly Slide[] {
  const lastSlide = slides.at(-1);
  if (!lastSlide) return slides;
  let slotCount = lastSlide.emptyImageSlots.length;
  const lastNeeded = slides.slice(0, -1).findIndex((slide, index) => {
    slotCount += slide.emptyImageSlots.length;
    return slotCount >= photoCount && isLongEnough(index + 2);
  });
  return lastNeeded < 0 ? slides : [...slides.slice(0, lastNeeded + 1), lastSlide];
}
