/*
 * Draws a scrolling grid in which only the rows near the visible part exist as elements. An inner
 * box has the height of all rows, so the scroll bar is right for the whole list, and each cell is
 * placed in it by its index. Scrolling and resizing measure the box again, which moves the drawn
 * range. The selection belongs to the caller, who can use the helper at the end to change it.
 */
import { useEffect, useRef, useState } from 'react';
import type { StoredPhoto } from '@/platform/simulatedDevice/LibraryStorage';
import { photoAddress, thumbnailWidth } from '@/platform/simulatedDevice/photoAddress';

interface PhotoGridProps {
  readonly photos: readonly StoredPhoto[];
  readonly selected: ReadonlySet<string>;
  readonly onPress: (id: string) => void;
}

const columns = 4;
/** Rows drawn above and below what shows. */
const spareRows = 3;

/** Draws only what shows: a device may hold tens of thousands of photos. */
export function PhotoGrid({ photos, selected, onPress }: PhotoGridProps) {
  const box = useRef<HTMLDivElement>(null);
  // Stands until the first measurement. With these numbers the range is 0 to 12, so three rows are
  // drawn at first.
  const [view, setView] = useState({ top: 0, height: 0, cell: 80 });
  useEffect(() => {
    const element = box.current;
    if (!element) return undefined;
    const measure = () =>
      setView({ top: element.scrollTop, height: element.clientHeight, cell: element.clientWidth / columns });
    // An observer also reports once when it starts, which gives the first measurement without a
    // call here.
    const observer = new ResizeObserver(measure);
    observer.observe(element);
    element.addEventListener('scroll', measure, { passive: true });
    return () => {
      observer.disconnect();
      element.removeEventListener('scroll', measure);
    };
  }, []);

  // Both ends are whole rows. With top 1000, height 400 and cells of 100, first is (10 - 3) * 4 =
  // 28 and last is (14 + 3) * 4 = 68, so 40 photos are drawn. Near the top, max keeps the start
  // from going below 0.
  const first = Math.max(0, Math.floor(view.top / view.cell) - spareRows) * columns;
  const last = (Math.ceil((view.top + view.height) / view.cell) + spareRows) * columns;
  return (
    <div ref={box} className="device-grid">
      <div style={{ height: Math.ceil(photos.length / columns) * view.cell }}>
        {photos.slice(first, last).map((photo, index) => {
          // The place in the whole list, not in the slice: photo 30 stands in column 2 of row 7,
          // counted from 0.
          const at = first + index;
          const position = { left: (at % columns) * view.cell, top: Math.floor(at / columns) * view.cell };
          return (
            <button
              key={photo.id}
              type="button"
              className="device-cell"
              aria-label={photo.filename}
              aria-pressed={selected.has(photo.id)}
              style={{ ...position, width: view.cell, height: view.cell }}
              onClick={() => onPress(photo.id)}
            >
              <img
                src={photoAddress(photo, thumbnailWidth)}
                alt=""
                draggable={false}
                // The cell's grey ground says it better than the browser's sign for a broken picture.
                onError={({ currentTarget }) => (currentTarget.style.visibility = 'hidden')}
              />
            </button>
          );
        })}
      </div>
    </div>
  );
}

/**
 * Gives a new set each time, since React would skip the rendering if it got the same one back.
 */
export const toggled = (set: ReadonlySet<string>, id: string): ReadonlySet<string> =>
  set.has(id) ? new Set([...set].filter((other) => other !== id)) : new Set([...set, id]);
