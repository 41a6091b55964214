import { documentFolder, openDocuments } from '@/platform/fileSystem/documentCache';
import { drawNode } from './drawNode';
import type { CaptureView } from './types';

export type { CaptureHandle, CaptureOptions, CaptureView } from './types';

let count = 0;

/** Of each view, the newest picture that is done. */
const newest = new WeakMap<HTMLElement, { readonly number: number; readonly picture: Blob }>();

export const captureView: CaptureView = async (view, { width, fileName }) => {
  const node = view.current as unknown as HTMLElement | null;
  if (!node?.offsetWidth || !node.offsetHeight) throw new Error('There is no visible view to capture');
  const number = (count += 1);
  const picture = await drawNode(node, width);
  const last = newest.get(node);
  // The view may have changed, and been drawn again, while this picture waited for slow files.
  const latest = last && last.number > number ? last : { number, picture };
  newest.set(node, latest);
  const address = `${documentFolder}captures/${encodeURIComponent(fileName)}.jpg`;
  await (await openDocuments()).put(address, new Response(latest.picture));
  return address;
};
