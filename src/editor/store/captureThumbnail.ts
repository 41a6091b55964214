import type { Thumbnail } from '@/editor/kinds/Thumbnail';
import type { CapturedView } from '@/editor/kinds/viewHandles';
import { fileSystem } from '@/platform/fileSystem';
import { randomUUID } from '@/platform/randomUUID';
import { log } from '@/services/errorTracking/log';
import { getThumbnailUri, isFileName } from '@/services/storage/thumbnailUri';

/** In pixels. */
const width = 300;

/**
 * Draws the project's picture. With `refreshLocalCopy` it replaces the one in the list of saved projects, and the file
 * that the answer names is gone again.
 */
export async function captureThumbnail(
  view: CapturedView,
  projectId: string | undefined,
  refreshLocalCopy: boolean,
): Promise<Thumbnail | null> {
  // A picture that is just being sent must not change, and those of several projects may wait for the same slow file.
  const fileName = refreshLocalCopy ? randomUUID() : 'saved-project';
  const uri = await view.capture({ width, fileName });
  try {
    const { size = 0, md5: checksum = '' } = (await fileSystem.getInfo(uri)) ?? {};
    if (!size || !checksum) return null;
    if (refreshLocalCopy && projectId && isFileName(projectId)) {
      // Saved projects are listed without a picture, too.
      await fileSystem.copy(uri, getThumbnailUri(projectId)).catch(() => {});
    }
    log.v('Thumbnail captured', { uri, size, checksum });
    return { uri, size, checksum };
  } finally {
    if (refreshLocalCopy) await fileSystem.delete(uri);
  }
}
