import { useEffect, useState } from 'react';
import { deviceLibrary } from '@/platform/simulatedDevice/browserLibrary';
import type { LibrarySettings, StoredPhoto } from '@/platform/simulatedDevice/LibraryStorage';

export interface DeviceState {
  readonly photos: readonly StoredPhoto[];
  readonly settings: LibrarySettings;
}

/** While many photos are added, the panel follows this often. Milliseconds. */
const pause = 200;

/** Everything on the device; nothing before it has been read. */
export function useDevice(): DeviceState | undefined {
  const [state, setState] = useState<DeviceState>();
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const read = async () => {
      timer = undefined;
      const photos = await deviceLibrary.getDevicePhotos();
      setState({ photos, settings: deviceLibrary.settings });
    };
    const follow = () => void (timer ??= setTimeout(() => void read(), pause));
    const subscription = deviceLibrary.onDeviceChange(follow);
    void read();
    return () => {
      clearTimeout(timer);
      subscription.remove();
    };
  }, []);
  return state;
}
