import type { FileData } from '@/engine/model/project/FileData';

/** The file that a slot shows. */
export class SlideImageSource {
  /** For the customer's photos, the uuid that `projectPhotos` knows; for backgrounds, the asset's id. */
  readonly id: string;
  /** A `RepositoryName`. */
  readonly repository: string;

  constructor(private readonly originalJson: FileData) {
    this.id = originalJson.id;
    this.repository = originalJson.repository;
  }

  toServerJSON(): FileData {
    this.originalJson.id = this.id;
    this.originalJson.repository = this.repository;
    return this.originalJson;
  }
}
