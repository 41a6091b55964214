import type { CollectionItem } from '@/engine/assets/CollectionItem';

/** A photo that was rated before a book is made of it. */
export class WebAutoCreationPhoto {
  constructor(
    private readonly collectionItem: CollectionItem,
    /** From 0 to 100. */
    public score = 0,
    public irrelevant = false,
    public flawed = false,
  ) {}

  getCollectionItem(): CollectionItem {
    return this.collectionItem;
  }
}
