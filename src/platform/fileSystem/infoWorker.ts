import { readInfo } from './readInfo';

/** The compiler knows pages only. */
interface WorkerScope {
  addEventListener(type: 'message', listener: (event: MessageEvent<string>) => void): void;
}

/** Each question is an address, and brings the port for its answer. */
async function answer({ data, ports: [port] }: MessageEvent<string>): Promise<void> {
  port?.postMessage(await readInfo(data).catch(() => undefined));
}

(globalThis as unknown as WorkerScope).addEventListener('message', (event) => void answer(event));
