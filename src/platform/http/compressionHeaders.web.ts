/** Browsers choose the compression themselves and complain when a page tries to. */
export const compressionHeaders: Readonly<Record<string, string>> = {};
