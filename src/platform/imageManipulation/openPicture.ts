import { ImageManipulator } from 'expo-image-manipulator';
import { removeVersion } from '@/platform/photoLibrary/photoVersion';

/** Of the device, or of the app. */
export const openPicture = (uri: string) => ImageManipulator.manipulate(removeVersion(uri));
