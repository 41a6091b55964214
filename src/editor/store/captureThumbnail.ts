import type { Thumbnail } from '@/editor/kinds/Thumbnail';
import type { CapturedView } from '@/editor/kinds/viewHandles';
import { fileSystem } from '@/platform/fileSystem';
import { log } from '@/services/errorTracking/log';
import { getThumbnailUri, isFileName } from '@/services/storage/thumbnailUri';

/** In pixels. */
const width = 300;

/** Draws the project's picture. With `refreshLocalCopy` it also replaces the one in the list of saved projects. */
export async function captureThumbnail(
  view: CapturedView,
  projectId: string | undefined,
  refreshLocalCopy: boolean,
): Promise<Thumbnail | null> {
  // A picture that is just being sent must not change.
  const fileName = refreshLocalCopy ? 'project' : 'saved-project';
  const uri = await view.capture({ width, fileName });
  const { size = 0, md5: checksum = '' } = (await fileSystem.getInfo(uri)) ?? {};
  if (!size || !checksum) return null;
  if (refreshLocalCopy && projectId && isFileName(projectId)) {
    // Saved projects are listed without a picture, too.
    await fileSystem.copy(uri, getThumbnailUri(projectId)).catch(() => {});
  }
  log.v('Thumbnail captured', { uri, size, checksum });
  return { uri, size, checksum };
}
