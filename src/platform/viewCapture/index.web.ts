import { documentFolder, openDocuments } from '@/platform/fileSystem/documentCache';
import { drawNode } from './drawNode';
import type { CaptureView } from './types';

export type { CaptureHandle, CaptureOptions, CaptureView } from './types';

export const captureView: CaptureView = async (view, { width, fileName }) => {
  const node = view.current as unknown as HTMLElement | null;
  if (!node?.offsetWidth || !node.offsetHeight) throw new Error('There is no visible view to capture');
  const picture = await drawNode(node, width);
  const address = `${documentFolder}captures/${encodeURIComponent(fileName)}.jpg`;
  await (await openDocuments()).put(address, new Response(picture));
  return address;
};
