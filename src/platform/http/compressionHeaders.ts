export const compressionHeaders: Readonly<Record<string, string>> = { 'accept-encoding': 'gzip' };
