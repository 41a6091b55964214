/** Tells a file that is gone from a network that is. */
export const isServerThere = async (): Promise<boolean> =>
  (await fetch('/', { method: 'HEAD', cache: 'no-store' }).catch(() => undefined))?.ok ?? false;
