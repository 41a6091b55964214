/** Any value of a JSON document. */
export type Json = string | number | boolean | null | Json[] | { [key: string]: Json };
/** A document object; the editor builds the class that "__type" names. */
export type Tagged = { __type: string; [key: string]: Json };

export const tagged = (type: string, fields: { [key: string]: Json } = {}): Tagged => ({ __type: type, ...fields });

/** What the documents depend on besides the product. */
export interface DocumentContext {
  /** Where this server is reached: documents hold whole addresses. */
  origin: string;
  /** A language code such as "de", for names and calendars. */
  language: string;
  today: Date;
}
