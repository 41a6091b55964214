export interface FileUploadTarget {
  readonly url: string;
  readonly method: string;
  /** All that is sent besides the file. */
  readonly headers: Readonly<Record<string, string>>;
}

export interface FileUploadAnswer {
  readonly status: number;
  readonly headers: Readonly<Record<string, string>>;
  readonly body: string;
}

/**
 * Sends a file, whole, as the body of a request, and gives whatever answer comes. Rejects when none comes: the message
 * then begins with "Code=-1001" after a minute without progress, else with "Code=-1005", and goes on in the system's
 * words.
 */
export type UploadFile = (fileUri: string, target: FileUploadTarget) => Promise<FileUploadAnswer>;
