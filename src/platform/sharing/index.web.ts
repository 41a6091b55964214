import type { Sharing } from './types';

/** Where the browser has no sheet of its own, what was to be shared is saved as a file. */
async function shareOrSave(file: File, title: string): Promise<void> {
  const data = { files: [file], title };
  if (navigator.canShare?.(data)) {
    try {
      await navigator.share(data);
    } catch (error) {
      // Closing the sheet is no failure.
      if (!(error instanceof DOMException && error.name === 'AbortError')) throw error;
    }
    return;
  }
  const address = URL.createObjectURL(file);
  const link = document.createElement('a');
  link.href = address;
  link.download = file.name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
}

export const sharing: Sharing = {
  async shareFile(uri, dialogTitle) {
    const response = await fetch(uri);
    if (!response.ok) throw new Error(`There is no file "${uri}".`);
    const blob = await response.blob();
    const name = decodeURIComponent(uri.split('?')[0]?.split('/').at(-1) ?? 'picture.jpg');
    await shareOrSave(new File([blob], name, { type: blob.type || 'image/jpeg' }), dialogTitle);
  },
  shareText: (text, title) => shareOrSave(new File([text], `${title}.txt`, { type: 'text/plain' }), title),
};
