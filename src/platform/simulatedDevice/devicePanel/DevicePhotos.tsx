/*
 * Shows the device's photos with an album filter, a selection and the actions on it. The photos
 * come in from outside, while the album and the selected ids are kept here; what is shown and what
 * is acted on is worked out anew from them at each rendering. Turning, deleting and loading
 * samples go through the device actions, and nothing here edits the list itself.
 */
import { useState } from 'react';
import type { StoredPhoto } from '@/platform/simulatedDevice/LibraryStorage';
import { albumTitleOf } from '@/platform/simulatedDevice/photoAddress';
import { deviceActions } from './deviceActions';
import { PhotoGrid, toggled } from './PhotoGrid';

const sampleSets = [60, 2000, 20_000];
const everything = '';

/**
 * A Map keeps the order of insertion, so albums are listed by where their first photo stands.
 * Photos of the albums A, B, A give [['A', 2], ['B', 1]].
 */
const albumsOf = (photos: readonly StoredPhoto[]) => {
  const counts = new Map<string, number>();
  for (const { albumId } of photos) counts.set(albumId, (counts.get(albumId) ?? 0) + 1);
  return [...counts];
};

function SampleButtons() {
  // The size of the set that is being added, or undefined when idle. One value serves both needs:
  // it disables all the buttons and marks the one that was pressed.
  const [loading, setLoading] = useState<number>();
  const load = async (count: number) => {
    setLoading(count);
    // The buttons come back after a failure too, as finally runs either way.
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
  readonly chooseFiles: () => void;
  readonly chooseFolder: () => void;
  readonly report: (notice: string) => void;
}

/** The phone's own photo app. */
export function DevicePhotos({ photos, chooseFiles, chooseFolder, report }: DevicePhotosProps) {
  const [album, setAlbum] = useState(everything);
  const [selected, setSelected] = useState<ReadonlySet<string>>(new Set());
  const shown = album === everything ? photos : photos.filter(({ albumId }) => albumId === album);
  // Taken from all photos and not from those shown, so a selection made in one album still counts
  // after switching to another. Ids whose photo is gone drop out: with a, b and x selected and x
  // deleted elsewhere, the button says “Delete 2”.
  const chosen = photos.filter(({ id }) => selected.has(id)).map(({ id }) => id);

  const turn = async () => {
    // One photo that cannot be turned does not hold up the others, and any number of failures
    // gives a single notice. The selection stays, so a second press turns the same photos further.
    const results = await Promise.allSettled(chosen.map((id) => deviceActions.turn(id)));
    if (results.some(({ status }) => status === 'rejected')) report('Only JPEG photos can be turned.');
  };
  const remove = async () => {
    await deviceActions.deletePhotos(chosen);
    // Reached only when the deletion succeeded; otherwise the photos stay selected.
    setSelected(new Set());
  };

  return (
    <>
      <div className="device-row">
        <button type="button" className="device-main" onClick={chooseFiles}>
          Add photos
        </button>
        <button type="button" onClick={chooseFolder}>
          Add folder
        </button>
      </div>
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
          There are no photos on this device. Add your own, drop them anywhere on this page, or take the samples below.
        </p>
      )}
      <SampleButtons />
    </>
  );
}
