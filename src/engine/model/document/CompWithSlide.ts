import type { CompData } from './CompData';
import type { SlideData } from './SlideData';

/** A component and the slide that it is shown on, which a component of several slides doesn't know itself. */
export class CompWithSlide {
  constructor(
    public readonly comp: CompData,
    public readonly slide: SlideData,
  ) {}
}
