import { clipart, photoSlot, pinnedPhotoSlot, textLabel } from './components';
import { Era } from './Era';

/** A page layout as it was stored at a version of the format: first in the form of a slide, later as a record. */
export function createStoredLayout(version: number) {
  const era = new Era(version);
  return {
    __type: version < 46 ? 'SlideData' : 'LayoutData',
    id: 'layout',
    components: [photoSlot(era), pinnedPhotoSlot(era), clipart(era), textLabel(era, 'text', 'Twój tekst')],
    originalDiagonalLength: 1500,
    version,
  };
}
