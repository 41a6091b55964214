/** A captured picture of the project. */
export interface Thumbnail {
  readonly uri: string;
  /** In bytes. */
  readonly size: number;
  /** MD5 of the file. */
  readonly checksum: string;
}
