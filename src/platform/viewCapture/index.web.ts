import { documentFolder, openDocuments } from '@/platform/fileSystem/documentCache';
import { drawNode } from './drawNode';
import type { CaptureView } from './types';
import { untilHandsAreOff } from './untilHandsAreOff';

export type { CaptureHandle, CaptureOptions, CaptureView } from './types';

/** How long a finger, or a picture that is still on its way, may hold up the capture. In milliseconds. */
const longestWait = 5000;

/** Fonts and pictures that have not arrived would be missing in the capture. */
async function waitForContent(node: HTMLElement): Promise<void> {
  const pictures = Array.from(node.querySelectorAll('img'), (image) => image.decode().catch(() => undefined));
  const patience = new Promise((resolve) => {
    setTimeout(resolve, longestWait);
  });
  await Promise.race([Promise.all([document.fonts.ready, ...pictures]).then(untilHandsAreOff), patience]);
}

export const captureView: CaptureView = async (view, { width, fileName }) => {
  const node = view.current as unknown as HTMLElement | null;
  if (node?.offsetWidth) await waitForContent(node);
  // It may have been covered in the meantime.
  if (!node?.offsetWidth || !node.offsetHeight) throw new Error('There is no visible view to capture');
  const address = `${documentFolder}captures/${encodeURIComponent(fileName)}.jpg`;
  await (await openDocuments()).put(address, new Response(await drawNode(node, width)));
  return address;
};
