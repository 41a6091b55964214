/** Browsers have done it already. */
export const unpackBrotli = (bytes: ArrayBuffer): ArrayBuffer => bytes;
