import { photoLibrary } from '@/platform/photoLibrary';

/** With less than full access the library hides photos that are still there. */
export async function isPhotoGone(photoId: string): Promise<boolean> {
  const { accessPrivileges } = await photoLibrary.getPermissions();
  if (accessPrivileges !== 'all') return false;
  return photoLibrary.getPhotoDetails(photoId).then(
    () => false,
    () => true,
  );
}
