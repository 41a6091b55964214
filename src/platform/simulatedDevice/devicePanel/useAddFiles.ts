/*
 * Brings files from a chooser or a drop into the device's library and reports on it in words. Both
 * ways end in the same addFiles, which tells the progress while the import runs and then replaces
 * it with a summary. The window's drag events keep the flag for the drop hint and hand dropped
 * files to the reader of drops.
 */
import { useCallback, useEffect, useState } from 'react';
import type { AlbumFile, ImportResult } from '@/platform/simulatedDevice/importing/importFiles';
import { deviceActions } from './deviceActions';
import { readDrop } from './readDrop';

export type AddFiles = (files: readonly AlbumFile[]) => Promise<void>;

/**
 * 0 gives “No photos”, 1 gives “1 photo” and 1500 gives “1,500 photos”.
 */
const photosText = (count: number) =>
  count === 1 ? '1 photo' : `${count === 0 ? 'No' : count.toLocaleString('en')} photos`;

function describe({ added, known, refused, failed }: ImportResult): string {
  // At most three names are told: five refused files a to e give “a, b, c and 2 more”.
  const names = refused.slice(0, 3).join(', ') + (refused.length > 3 ? ` and ${refused.length - 3} more` : '');
  return [
    `${photosText(added)} added.`,
    known > 0 && `${photosText(known)} were here already.`,
    failed > 0 && `${photosText(failed)} could not be kept; the browser may have no more space.`,
    refused.length > 0 && `Not a picture: ${names}.`,
  ]
    .filter(Boolean)
    .join(' ');
}

/** Adds files, also those that are dropped anywhere on the page, and says how it goes. */
export function useAddFiles(report: (notice: string) => void): { addFiles: AddFiles; isDropping: boolean } {
  const [isDropping, setIsDropping] = useState(false);

  const addFiles = useCallback<AddFiles>(
    async (files) => {
      // An empty choice leaves the notice that is showing as it is.
      if (!files.length) return;
      // Without this the browser may throw the photos away when the disk gets full.
      void navigator.storage?.persist?.();
      const tell = (done: number) => report(`Adding photos: ${done} of ${files.length}`);
      tell(0);
      report(describe(await deviceActions.addFiles(files, tell)));
    },
    [report],
  );

  useEffect(() => {
    // Dragged text and links carry no files and are left to the browser.
    const hasFiles = (event: DragEvent) => event.dataTransfer?.types.includes('Files') ?? false;
    const onDragOver = (event: DragEvent) => {
      if (!hasFiles(event)) return;
      // Without this the page would not count as a place to drop on, and no drop event would come.
      event.preventDefault();
      setIsDropping(true);
    };
    const onDragLeave = (event: DragEvent) => {
      // Also told for every element that the pointer passes; only leaving the window has no next one.
      if (!event.relatedTarget) setIsDropping(false);
    };
    const onDrop = (event: DragEvent) => {
      if (!event.dataTransfer || !hasFiles(event)) return;
      // Keeps the browser from opening the dropped file in place of the page.
      event.preventDefault();
      setIsDropping(false);
      // The reading starts within the event, while the dropped items can still be reached; only
      // the import waits for it.
      void readDrop(event.dataTransfer).then(addFiles);
    };
    window.addEventListener('dragover', onDragOver);
    window.addEventListener('dragleave', onDragLeave);
    window.addEventListener('drop', onDrop);
    return () => {
      window.removeEventListener('dragover', onDragOver);
      window.removeEventListener('dragleave', onDragLeave);
      window.removeEventListener('drop', onDrop);
    };
  }, [addFiles]);

  return { addFiles, isDropping };
}
