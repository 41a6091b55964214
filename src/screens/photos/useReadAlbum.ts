import { useEffect, useState } from 'react';
import type { Album } from '@/stores/photo/Album';
import type { VirtualAlbum } from '@/stores/photo/VirtualAlbum';

/**
 * Reads the album's photos and answers the album to show. Each change of the library replaces the album by one that
 * has to be read anew; until that is done the one before stays, and with it the place in the list. For observers.
 */
export function useReadAlbum(album: Album | VirtualAlbum): Album | VirtualAlbum {
  const [shown, setShown] = useState(album);
  useEffect(() => void album.fetchPhotos(false), [album]);
  if (album !== shown && album.isComplete) setShown(album);
  return shown;
}
