/** In milliseconds. */
const longestWait = 5000;

let known = new Map<string, Promise<string>>();

/** Empty for what can't be had: the picture is then drawn without it. */
async function read(address: string): Promise<string> {
  // What the browser has kept of another server's picture comes without the permission to read it.
  const isForeign = new URL(address, location.href).origin !== location.origin;
  try {
    const response = await fetch(address, {
      cache: isForeign ? 'reload' : 'default',
      signal: AbortSignal.timeout(longestWait),
    });
    if (!response.ok) throw new Error(`Status ${response.status}`);
    const blob = await response.blob();
    return await new Promise((resolve, reject) => {
      const reader = new FileReader();
      reader.addEventListener('load', () => resolve(reader.result as string));
      reader.addEventListener('error', () => reject(reader.error ?? new Error('The content could not be read')));
      reader.readAsDataURL(blob);
    });
  } catch {
    known.delete(address);
    return '';
  }
}

/**
 * The contents of files as addresses that need no request, by the files' own addresses. What the last call had is not
 * read again: most of a project's picture stays the same from one to the next.
 */
export async function readForPicture(addresses: readonly string[]): Promise<ReadonlyMap<string, string>> {
  const contents = new Map(addresses.map((address) => [address, known.get(address) ?? read(address)]));
  known = contents;
  return new Map(
    await Promise.all(Array.from(contents, async ([address, content]) => [address, await content] as const)),
  );
}
