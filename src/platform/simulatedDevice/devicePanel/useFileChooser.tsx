import { type ReactElement, useEffect, useRef } from 'react';
import { photoChooser } from '@/platform/simulatedDevice/photoChooser';
import { readChosen } from './readDrop';
import type { AddFiles } from './useAddFiles';

interface FileChooser {
  readonly chooseFiles: () => void;
  readonly chooseFolder: () => void;
  /** Has to be on the page, also while the panel is closed. */
  readonly input: ReactElement;
}

/** The browser's dialog for photos, which the app can open as well. */
export function useFileChooser(addFiles: AddFiles): FileChooser {
  const element = useRef<HTMLInputElement>(null);
  const choose = (isFolder: boolean) => {
    element.current?.toggleAttribute('webkitdirectory', isFolder);
    element.current?.click();
  };
  useEffect(() => photoChooser.attach(() => choose(false)), []);

  const input = (
    <input
      ref={element}
      type="file"
      multiple
      hidden
      data-testid="device-files"
      onChange={({ currentTarget }) => {
        const files = readChosen(currentTarget.files ?? new DataTransfer().files);
        // The same files can be chosen again.
        currentTarget.value = '';
        void addFiles(files);
      }}
    />
  );
  return { chooseFiles: () => choose(false), chooseFolder: () => choose(true), input };
}
