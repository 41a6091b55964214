import { type Asset, getAssetsAsync } from 'expo-media-library/legacy';
import { appState } from '@/platform/appState';

const readLastModified = async (): Promise<Asset[]> => {
  try {
    const { assets } = await getAssetsAsync({ mediaType: 'photo', sortBy: [['modificationTime', false]], first: 100 });
    return assets;
  } catch {
    // Without access nothing was edited that the app may see.
    return [];
  }
};

const toKey = ({ id, modificationTime }: Asset) => `${id} ${modificationTime}`;

/**
 * Phones tell of photos that come or go, but not of those that are only edited, which takes another app. So each return
 * to this one looks for them.
 */
export function watchEdits(tell: (edited: Asset[]) => void): { remove(): void } {
  let last = readLastModified();
  const look = async () => {
    const before = last;
    last = readLastModified();
    const known = new Set((await before).map(toKey));
    const edited = (await last).filter((photo) => !known.has(toKey(photo)));
    if (edited.length) tell(edited);
  };
  return appState.addListener((state) => {
    if (state === 'active') void look();
  });
}
