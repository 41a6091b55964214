import type { PhotoLocation, PhotoPermissions } from '@/platform/photoLibrary/types';

/** A photo as the browser's own photo library keeps it. */
export interface StoredPhoto {
  /** Letters, digits, "-" and "_" only: ids become parts of addresses. */
  readonly id: string;
  readonly filename: string;
  readonly albumId: string;
  /** As displayed; -1 when the file doesn't say. */
  readonly width: number;
  readonly height: number;
  readonly creationTime: number;
  readonly modificationTime: number;
  readonly size?: number;
  readonly isDamaged?: boolean;
  /** EXIF code; absent when the file has none. */
  readonly orientation?: number;
  readonly location?: PhotoLocation;
  readonly exif?: Readonly<Record<string, unknown>>;
  /** Counts the edits of the picture; views would go on showing the old one at the same address. */
  readonly revision?: number;
  /** A sample photo: it has no file, and its picture is made from this number. */
  readonly seed?: number;
}

export interface LibrarySettings extends PhotoPermissions {
  /** The photos that the app may see while access is limited. */
  readonly accessibleIds: readonly string[];
  readonly isLocationWithheld: boolean;
}

export const firstSettings: LibrarySettings = {
  status: 'undetermined',
  accessPrivileges: 'none',
  accessibleIds: [],
  isLocationWithheld: false,
};

export interface PhotoFiles {
  readonly original: Blob;
  /** Absent when the browser cannot decode the file. */
  readonly thumbnail?: Blob;
  /** A large copy that the browser can decode, when it can't decode the original. */
  readonly readable?: Blob;
}

/** One change of the kept library. All of it is kept, or nothing. */
export interface LibraryEdit {
  readonly put?: readonly StoredPhoto[];
  readonly remove?: readonly string[];
  readonly settings?: LibrarySettings;
}

export interface LibraryStorage {
  load(): Promise<{ readonly photos: readonly StoredPhoto[]; readonly settings?: LibrarySettings }>;
  /** `files` belong to the only photo that the edit puts. */
  write(edit: LibraryEdit, files?: PhotoFiles): Promise<void>;
  readFile(id: string): Promise<Blob | undefined>;
  /** Edits made by other pages of the same app. */
  onForeignEdit(listener: (edit: LibraryEdit) => void): void;
}

/** Keeps nothing after the end of the process. */
export class MemoryStorage implements LibraryStorage {
  private readonly files = new Map<string, Blob>();

  constructor(
    private readonly photos: readonly StoredPhoto[] = [],
    private readonly settings?: LibrarySettings,
  ) {}

  load(): Promise<{ photos: readonly StoredPhoto[]; settings?: LibrarySettings }> {
    return Promise.resolve({ photos: this.photos, settings: this.settings });
  }

  write({ put = [], remove = [] }: LibraryEdit, files?: PhotoFiles): Promise<void> {
    if (files && put[0]) this.files.set(put[0].id, files.original);
    remove.forEach((id) => this.files.delete(id));
    return Promise.resolve();
  }

  readFile(id: string): Promise<Blob | undefined> {
    return Promise.resolve(this.files.get(id));
  }

  onForeignEdit(): void {}
}
