import { mkdtempSync, rmSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createBackend } from '../../backend/createBackend';

/** A fresh local back end at a port of its own, which also serves the built app in `appFolder`. */
export async function startBackend(appFolder?: string) {
  const stateFolder = mkdtempSync(join(tmpdir(), 'app-state-'));
  const server = createBackend({ stateFolder, reset: true, ...(appFolder && { appFolder }) });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return {
    address: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: async () => {
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
      rmSync(stateFolder, { recursive: true, force: true });
    },
  };
}
