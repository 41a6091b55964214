import { createHash } from 'node:crypto';
import type { SimpleParams } from './editor/types';
import { allProducts, virtualProductHash } from './shop/offer/catalogue';
import type { BackendClient } from './testBackend';

/** A project of 40 pages without photos, saved by somebody who is signed in. The answer is what ordering it takes. */
export async function saveTestProject(
  backend: Pick<BackendClient, 'send'>,
  customer: Record<string, string>,
  editorProduct: string,
  params: SimpleParams[] = [{ attributeValues: { format: editorProduct }, slideCopies: {} }],
) {
  const { body: login } = await backend.send<{ session_id: string }>(
    'GET',
    '/shop/tarnwell/login',
    undefined,
    customer,
  );
  const headers = { 'session-id': login.session_id };
  const product = allProducts.find(({ formats }) => formats.some((format) => format.editorProduct === editorProduct))!;
  const format = product.formats.find((candidate) => candidate.editorProduct === editorProduct)!;
  const projects = '/editor/api/editor/projects/';
  const project = { productFamilyId: product.editorFamily, params };
  const { body: created } = await backend.send<{ id: string }>('POST', projects, project, headers);
  const checksum = createHash('md5').update('{}').digest('hex');
  const save = { checksum, size: 2, pageCount: 40, extraData: {}, params };
  const saves = `${projects}${created.id}/saves/`;
  const { body: target } = await backend.send<{
    uploadUrl: string;
    uploadHeaders: Record<string, string>;
    filemapId: string;
  }>('POST', saves, save, headers);
  await fetch(target.uploadUrl, { method: 'PUT', headers: target.uploadHeaders, body: '{}' });
  await backend.send('POST', `${saves}${target.filemapId}/uploaded/`, undefined, headers);
  return { uuid: created.id, virtualProductHash: virtualProductHash(format) };
}
