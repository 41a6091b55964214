import { AFDataObject } from '@/engine/base/AFDataObject';
import type { SizeLike } from '@/engine/base/geometryTypes';

/** One photo of a collection. */
export class CollectionItem extends AFDataObject {
  static className = 'CollectionItem';

  /** Where the photo comes from. */
  repository: { name: string } | null = null;
  itemScore: number | null = null;

  id = '';
  name = '';
  size: SizeLike | null = null;
  /** When the photo was taken, as its file says. */
  exifCreateTime: Record<string, unknown> | null = null;
  socialPublishTime: Record<string, unknown> | null = null;

  constructor() {
    super();
    this.markAsNonSerializable('repository', 'itemScore');
  }
}
