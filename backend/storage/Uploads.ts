import { createHash, randomUUID } from 'node:crypto';
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { type Call, Refusal, Reply } from '../http/Router';
import type { State } from '../state/State';

/** A registered upload: takes exactly one file, within an hour. The same file may come twice when an answer got lost. */
export interface Upload {
  checksum: string;
  size: number;
  /** Saves count the characters of their text, files their bytes. */
  sizeUnit: 'characters' | 'bytes';
  contentType: string;
  expiresAt: number;
  isReceived: boolean;
}

export interface UploadTarget {
  uploadUrl: string;
  uploadMethod: 'PUT';
  uploadHeaders: Record<string, string>;
}

const hour = 60 * 60 * 1000;

/** Storages answer in XML, also when all went well. */
const answer = (status: number, content: string) =>
  new Reply(status, `<?xml version="1.0"?>${content}`, { 'content-type': 'application/xml' });

/** The only refusal whose text reaches people: status 400 with the message. */
const refuse = (message: string) => answer(400, `<Error><Message>${message}</Message></Error>`);

/** Direct uploads: register, send, confirm. The files lie under their upload's id. */
export class Uploads {
  constructor(private readonly state: State) {}

  register(
    upload: Pick<Upload, 'checksum' | 'size' | 'sizeUnit' | 'contentType'>,
    origin: string,
  ): { id: string; target: UploadTarget } {
    if (!/^[0-9a-f]{32}$/i.test(upload.checksum) || !Number.isInteger(upload.size)) {
      throw new Refusal(400, { error: 'An upload needs its MD5 checksum and its size.' });
    }
    const id = randomUUID();
    const uploadHeaders = { 'x-upload-type': upload.contentType };
    this.state.change(({ uploads }) => {
      uploads[id] = { ...upload, expiresAt: Date.now() + hour, isReceived: false };
    });
    return { id, target: { uploadUrl: `${origin}/storage/uploads/${id}`, uploadMethod: 'PUT', uploadHeaders } };
  }

  receive({ params, raw, header }: Call): Reply {
    const id = params.id ?? '';
    const upload = this.state.data.uploads[id];
    if (!upload || upload.expiresAt < Date.now()) return refuse('This address has expired.');
    if (header('x-upload-type') !== upload.contentType) return refuse('The upload headers are missing.');
    const size = upload.sizeUnit === 'bytes' ? raw.length : raw.toString('utf8').length;
    const checksum = createHash('md5').update(raw).digest('hex');
    if (size !== upload.size || checksum !== upload.checksum.toLowerCase()) return refuse('The file arrived damaged.');
    writeFileSync(join(this.state.documents, id), raw);
    this.state.change(() => (upload.isReceived = true));
    return answer(201, `<Receipt><Key>${id}</Key></Receipt>`);
  }

  /** The path of a file that has arrived; a confirmation that comes too early is refused. */
  pathOf(id: string): string {
    if (!this.state.data.uploads[id]?.isReceived) throw new Refusal(409, { error: 'The file has not arrived.' });
    return `/storage/files/${id}`;
  }
}
