import { Image } from 'expo-image';

/** Forgets the pictures that the image view has kept as files. */
export async function clearPictureCache(): Promise<void> {
  await Image.clearDiskCache();
}
