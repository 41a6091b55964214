export interface FileInfo {
  /** Bytes. */
  readonly size: number;
  /** Lower-case hexadecimal digits. */
  readonly md5: string;
}

export interface FileSystem {
  /** The folder of the app's own files; ends with a separator. */
  readonly documentsUri: string;
  /** Answers nothing when there is no such file. */
  getInfo(uri: string): Promise<FileInfo | undefined>;
  /** Replaces the file that is there. */
  copy(from: string, to: string): Promise<void>;
  /** Fails when there is no such file. */
  delete(uri: string): Promise<void>;
}
