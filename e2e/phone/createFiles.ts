/*
 * Gives the phone a temporary folder with one real picture, and addresses for both. Copies land in
 * the same folder, so `remove` clears everything at once and has to come last.
 */
import { randomUUID } from 'node:crypto';
import { copyFileSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { photoFile } from '../support/photoFiles';

export const toPath = (uri: string) => decodeURI(uri).replace('file://', '');

/** The phone's files: all its photos are copies of one small picture. */
export function createFiles() {
  const folder = mkdtempSync(join(tmpdir(), 'phone-'));
  const picture = join(folder, 'photo.jpg');
  writeFileSync(
    picture,
    photoFile('photo.jpg', { width: 80, height: 60, creationTime: Date.now(), orientation: 1 }).buffer,
  );
  return {
    folderUri: `file://${folder}/`,
    pictureUri: `file://${picture}`,
    copyPicture: () => {
      // A random name keeps copies apart.
      const path = join(folder, `${randomUUID()}.jpg`);
      copyFileSync(picture, path);
      return `file://${path}`;
    },
    remove: () => rmSync(folder, { recursive: true, force: true }),
  };
}
export type PhoneFiles = ReturnType<typeof createFiles>;
