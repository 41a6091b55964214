import { useRef, useState } from 'react';
import type { StoredPhoto } from '@/platform/simulatedDevice/LibraryStorage';
import { albumTitleOf } from '@/platform/simulatedDevice/photoAddress';
import { deviceActions } from './deviceActions';
import { PhotoGrid, toggled } from './PhotoGrid';
import { readChosen } from './readDrop';
import type { AddFiles } from './useAddFiles';

const sampleSets = [60, 2000, 20_000];
const everything = '';

const albumsOf = (photos: readonly StoredPhoto[]) => {
  const counts = new Map<string, number>();
  for (const { albumId } of photos) counts.set(albumId, (counts.get(albumId) ?? 0) + 1);
  return [...counts];
};

function AddButtons({ addFiles }: { readonly addFiles: AddFiles }) {
  const chooser = useRef<HTMLInputElement>(null);
  const choose = (isFolder: boolean) => {
    chooser.current?.toggleAttribute('webkitdirectory', isFolder);
    chooser.current?.click();
  };
  return (
    <div className="device-row">
      <button type="button" className="device-main" onClick={() => choose(false)}>
        Add photos
      </button>
      <button type="button" onClick={() => choose(true)}>
        Add folder
      </button>
      <input
        ref={chooser}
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
    </div>
  );
}

function SampleButtons() {
  const [loading, setLoading] = useState<number>();
  const load = async (count: number) => {
    setLoading(count);
    await deviceActions.loadSamples(count).finally(() => setLoading(undefined));
  };
  return (
    <div className="device-row device-samples">
      <span>Samples</span>
      {sampleSets.map((count) => (
        <button key={count} type="button" disabled={loading !== undefined} onClick={() => void load(count)}>
          {loading === count ? 'Adding…' : count.toLocaleString('en')}
        </button>
      ))}
    </div>
  );
}

interface DevicePhotosProps {
  readonly photos: readonly StoredPhoto[];
  readonly addFiles: AddFiles;
  readonly report: (notice: string) => void;
}

/** The phone's own photo app. */
export function DevicePhotos({ photos, addFiles, report }: DevicePhotosProps) {
  const [album, setAlbum] = useState(everything);
  const [selected, setSelected] = useState<ReadonlySet<string>>(new Set());
  const shown = album === everything ? photos : photos.filter(({ albumId }) => albumId === album);
  const chosen = photos.filter(({ id }) => selected.has(id)).map(({ id }) => id);

  const turn = async () => {
    const results = await Promise.allSettled(chosen.map((id) => deviceActions.turn(id)));
    if (results.some(({ status }) => status === 'rejected')) report('Only JPEG photos can be turned.');
  };
  const remove = async () => {
    await deviceActions.deletePhotos(chosen);
    setSelected(new Set());
  };

  return (
    <>
      <AddButtons addFiles={addFiles} />
      {photos.length > 0 ? (
        <>
          <div className="device-row">
            <select aria-label="Album" value={album} onChange={(event) => setAlbum(event.currentTarget.value)}>
              <option value={everything}>All ({photos.length.toLocaleString('en')})</option>
              {albumsOf(photos).map(([id, count]) => (
                <option key={id} value={id}>
                  {albumTitleOf(id)} ({count.toLocaleString('en')})
                </option>
              ))}
            </select>
            <button type="button" disabled={!chosen.length} onClick={() => void turn()}>
              Turn
            </button>
            <button type="button" disabled={!chosen.length} onClick={() => void remove()}>
              Delete{chosen.length > 0 && ` ${chosen.length}`}
            </button>
          </div>
          <PhotoGrid photos={shown} selected={selected} onPress={(id) => setSelected(toggled(selected, id))} />
        </>
      ) : (
        <p className="device-empty">
          There are no photos on this device yet. Add your own, drop them anywhere on this page, or take the samples
          below.
        </p>
      )}
      <SampleButtons />
    </>
  );
}
