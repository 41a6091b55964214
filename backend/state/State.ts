import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Photo, Project } from '../editor/types';
import type { Account, AccessToken, EditorSession, RefreshToken } from '../shop/accountTypes';
import type { Cart } from '../shop/cart/types';
import type { Upload } from '../storage/Uploads';

/** Everything that survives a restart. Secrets are kept as hashes only. */
export interface Data {
  lastId: number;
  accounts: Account[];
  accessTokens: Record<string, AccessToken>;
  refreshTokens: Record<string, RefreshToken>;
  editorSessions: Record<string, EditorSession>;
  projects: Record<string, Project>;
  photos: Record<string, Photo>;
  uploads: Record<string, Upload>;
  carts: Cart[];
}

const empty = (): Data => ({
  lastId: 1000,
  accounts: [],
  accessTokens: {},
  refreshTokens: {},
  editorSessions: {},
  projects: {},
  photos: {},
  uploads: {},
  carts: [],
});

/** The state of all peers: one JSON file, written whole after each change. */
export class State {
  data: Data;
  private readonly file: string;

  constructor(
    private readonly folder: string,
    private readonly seed: (data: Data) => void,
    reset = false,
  ) {
    this.file = join(folder, 'state.json');
    mkdirSync(this.documents, { recursive: true });
    this.data = reset ? this.reset() : this.load();
  }

  /** Uploaded files, each under the id of its upload. */
  get documents(): string {
    return join(this.folder, 'documents');
  }

  change<T>(action: (data: Data) => T): T {
    const result = action(this.data);
    this.save();
    return result;
  }

  nextId(): number {
    return this.change((data) => (data.lastId += 1));
  }

  reset(): Data {
    rmSync(this.documents, { recursive: true, force: true });
    mkdirSync(this.documents, { recursive: true });
    return this.fresh();
  }

  private load(): Data {
    if (!existsSync(this.file)) return this.fresh();
    const text = readFileSync(this.file, 'utf8');
    try {
      return { ...empty(), ...(JSON.parse(text) as Partial<Data>) };
    } catch {
      throw new Error(`${this.file} is damaged. To begin anew: npm start -- --reset`);
    }
  }

  private fresh(): Data {
    this.data = empty();
    this.seed(this.data);
    this.save();
    return this.data;
  }

  private save(): void {
    // A crash in the middle of writing must not cost the old state.
    writeFileSync(`${this.file}.new`, JSON.stringify(this.data));
    renameSync(`${this.file}.new`, this.file);
  }
}
