import { expect, test, vi } from 'vitest';
import { drawNode } from './drawNode';
import { captureView } from './index.web';
import type { CaptureHandle } from './types';

vi.mock('./drawNode', () => ({ drawNode: vi.fn() }));

test('a picture that waited for slow files does not replace a newer one of the same view', async () => {
  const files = new Map<string, Response>();
  vi.stubGlobal('caches', { open: async () => ({ put: async (...file: [string, Response]) => files.set(...file) }) });
  let finish: (picture: Blob) => void;
  vi.mocked(drawNode)
    .mockReturnValueOnce(new Promise((resolve) => (finish = resolve)))
    .mockResolvedValueOnce(new Blob(['after the change']));
  const view = { current: { offsetWidth: 300, offsetHeight: 300 } } as unknown as CaptureHandle;
  const options = { width: 300, fileName: 'project' };

  const older = captureView(view, options);
  await captureView(view, options);
  finish!(new Blob(['before the change']));
  expect(await files.get(await older)!.text()).toBe('after the change');
});
