/** What the remote page posts back. */
export type STAnswer = {
  request: { method?: string };
  url: string;
  statusCode: number;
  headers?: Record<string, string | undefined>;
  /** A text, or its parsed value when the answer says that it is JSON. */
  body: unknown;
};
