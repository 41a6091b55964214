import { documentFolder, openDocuments } from '@/platform/fileSystem/documentCache';
import type { CaptureView } from './types';

export type { CaptureHandle, CaptureOptions, CaptureView } from './types';

/** How long a picture that is still on its way may hold up the capture, in milliseconds. */
const longestWait = 5000;

/** Fonts and pictures that have not arrived would be missing in the capture. */
async function waitForContent(node: HTMLElement): Promise<void> {
  const pictures = Array.from(node.querySelectorAll('img'), (image) => image.decode().catch(() => undefined));
  const patience = new Promise((resolve) => {
    setTimeout(resolve, longestWait);
  });
  await Promise.race([Promise.all([document.fonts.ready, ...pictures]), patience]);
}

export const captureView: CaptureView = async (view, { width, fileName }) => {
  const node = view.current as unknown as HTMLElement | null;
  if (!node?.offsetWidth || !node.offsetHeight) throw new Error('There is no visible view to capture');
  await waitForContent(node);
  const { default: html2canvas } = await import('html2canvas-pro');
  const canvas = await html2canvas(node, {
    scale: width / node.offsetWidth,
    useCORS: true,
    backgroundColor: '#ffffff',
    logging: false,
    // The library copies the whole page first; what lies beside the view only costs time.
    ignoreElements: (element) =>
      element !== node &&
      !element.contains(node) &&
      !node.contains(element) &&
      !document.head.contains(element) &&
      element !== document.head,
  });
  const blob = await new Promise<Blob | null>((resolve) => {
    canvas.toBlob(resolve, 'image/jpeg', 0.9);
  });
  if (!blob) throw new Error('The view could not be drawn');
  const address = `${documentFolder}captures/${encodeURIComponent(fileName)}.jpg`;
  await (await openDocuments()).put(address, new Response(blob));
  return address;
};
