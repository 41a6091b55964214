import type { SimpleParams } from '../editor/types';
import { escapeHtml, page } from '../pages/page';
import type { Data } from '../state/State';

interface SaveReport {
  project: string;
  family: string;
  savedAt: string;
  pageCount: number;
  /** The combinations of attribute values, with the copies ordered of each slide. */
  params: SimpleParams[];
  /** The ids of the person's own photos in the saved document. */
  usedPhotosIds: string[];
  /** Pairs a photo of the device with its id in the document. */
  photoMap: unknown;
  /** The ids of the photos that have arrived. */
  uploadedPhotos: string[];
  document: string;
  thumbnail: string;
}

/** The last save of every project, the newest first. */
export const listSaves = ({ projects, photos }: Data): SaveReport[] =>
  Object.values(projects)
    .flatMap(({ id, familyId, save, params, thumbnailUrl }) => {
      const { savedAt, extraData, pageCount, url, usedPhotosIds = [] } = save;
      if (!savedAt) return [];
      const arrived = Object.entries(photos).filter(([, photo]) => photo.projectId === id && photo.listed);
      const { selectedPhotosMap: photoMap = [] } = (extraData ?? {}) as { selectedPhotosMap?: unknown };
      return {
        project: id,
        family: familyId,
        savedAt,
        pageCount,
        params,
        usedPhotosIds,
        photoMap,
        uploadedPhotos: arrived.map(([photoId]) => photoId),
        document: url,
        thumbnail: thumbnailUrl,
      };
    })
    .toSorted((a, b) => b.savedAt.localeCompare(a.savedAt));

export function savesPage(saves: SaveReport[]): string {
  const show = (title: string, value: unknown) =>
    `<details><summary>${title}</summary><pre>${escapeHtml(JSON.stringify(value, null, 2))}</pre></details>`;
  const reports = saves.map(
    ({ project, family, savedAt, pageCount, params, photoMap, usedPhotosIds, uploadedPhotos, document, thumbnail }) =>
      `<article class="card"><h2>${escapeHtml(project)}</h2>
<p class="quiet"><time>${savedAt}</time> · family ${escapeHtml(family)} · ${pageCount} pages · <a href="${escapeHtml(document)}">document</a></p>
${thumbnail && `<img src="${escapeHtml(thumbnail)}" alt="" style="max-width:100%">`}
<pre>${escapeHtml(JSON.stringify(params, null, 2))}</pre>
${show(`Photos used: ${usedPhotosIds.length}, arrived: ${uploadedPhotos.length}`, { usedPhotosIds, uploadedPhotos })}${show('Photo map', photoMap)}</article>`,
  );
  const content = reports.join('') || '<p>Nothing yet. Put a project into the cart, then load this page again.</p>';
  return page({ title: 'What the editor saved', language: 'en', color: '#33415c', content });
}
