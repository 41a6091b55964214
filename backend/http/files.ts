import { createReadStream, type Stats } from 'node:fs';
import { readFile, stat } from 'node:fs/promises';
import { extname, join, sep } from 'node:path';
import { pipeline } from 'node:stream/promises';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { type Call, Refusal, Reply } from './Router';
import { accepts } from './serve';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
  '.mp4': 'video/mp4',
  '.txt': 'text/plain; charset=utf-8',
};
const isText = /\.(html|js|css|json|map|svg|txt|ttf|otf|wasm)$/;
/** The bundler puts a hash of the content into the name, so such a file never changes. */
const isHashed = /[.-][0-9a-f]{16,}(@\dx)?\.\w+$/;

const etagOf = ({ size, mtimeMs }: Stats) => `"${size.toString(36)}-${Math.round(mtimeMs).toString(36)}"`;

type Encoded = { etag: string; plain: Buffer; br: Promise<Buffer>; gzip: Promise<Buffer> };

/** Serves the files of one folder: text compressed once and kept, videos in ranges. */
export class FileFolder {
  private readonly texts = new Map<string, Encoded>();

  constructor(private readonly root: string) {}

  async serve(call: Call, path: string): Promise<Reply> {
    const file = join(this.root, path);
    const found = file.startsWith(this.root + sep) ? await stat(file).catch(() => undefined) : undefined;
    if (!found?.isFile()) throw new Refusal(404, { error: 'There is no such file.' });
    const headers = {
      'content-type': types[extname(file)] ?? 'application/octet-stream',
      'cache-control': isHashed.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache',
      etag: etagOf(found),
    };
    if (call.header('if-none-match') === headers.etag) return new Reply(304, '', headers);
    if (isText.test(file)) return this.text(call, file, headers);
    return this.stream(call, file, found.size, headers);
  }

  /** Compresses text files ahead of the first visit. */
  async prepare(paths: string[]): Promise<void> {
    for (const path of paths) {
      const file = join(this.root, path);
      await this.encoded(file, etagOf(await stat(file)));
    }
  }

  private async text(call: Call, file: string, headers: { etag: string }): Promise<Reply> {
    const { plain, br, gzip: gz } = await this.encoded(file, headers.etag);
    const vary = { ...headers, vary: 'accept-encoding, origin' };
    if (accepts(call.request, 'br')) return new Reply(200, await br, { ...vary, 'content-encoding': 'br' });
    if (accepts(call.request, 'gzip')) return new Reply(200, await gz, { ...vary, 'content-encoding': 'gzip' });
    return new Reply(200, plain, vary);
  }

  private async encoded(file: string, etag: string): Promise<Encoded> {
    const known = this.texts.get(file);
    if (known?.etag === etag) return known;
    const plain = await readFile(file);
    const params = { [constants.BROTLI_PARAM_QUALITY]: 9 };
    const fresh = { etag, plain, br: promisify(brotliCompress)(plain, { params }), gzip: promisify(gzip)(plain) };
    this.texts.set(file, fresh);
    return fresh;
  }

  private async stream(call: Call, file: string, size: number, headers: Record<string, string>): Promise<Reply> {
    const range = /^bytes=(\d*)-(\d*)$/.exec(call.header('range'));
    let [start, end] = [0, size - 1];
    if (range && (range[1] || range[2])) {
      start = range[1] ? Number(range[1]) : Math.max(0, size - Number(range[2]));
      end = range[1] && range[2] ? Math.min(Number(range[2]), size - 1) : size - 1;
      if (start > end) return new Reply(416, '', { 'content-range': `bytes */${size}` });
      headers['content-range'] = `bytes ${start}-${end}/${size}`;
    }
    call.response.writeHead(headers['content-range'] ? 206 : 200, {
      ...headers,
      'accept-ranges': 'bytes',
      'content-length': end - start + 1,
    });
    if (call.method === 'HEAD' || size === 0) call.response.end();
    // A player that has seen enough closes the connection in the middle.
    else await pipeline(createReadStream(file, { start, end }), call.response).catch(() => undefined);
    return new Reply(200);
  }
}
