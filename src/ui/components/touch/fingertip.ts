/** What a fingertip hits, in points. */
export const fingertip = 44;
