import { createHash } from 'node:crypto';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { saveTestProject } from '../saveTestProject';
import { startTestBackend } from '../testBackend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;
beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.stop());
beforeEach(() => backend.control('reset'));

type Target = { uploadUrl: string; uploadMethod: string; uploadHeaders: Record<string, string>; filemapId: string };
type ProjectReply = {
  id: string;
  projectSave: { url: string; extraData: object };
  params: { attributeValues: object; slideCopies: object }[];
};

const api = '/editor/api/editor';
const values = { format: '770', theme: 'sahara' };

async function editorSession(email: string) {
  const account = { email, password: 'sunflower' };
  if (email !== 'anna@example.com') await backend.send('POST', '/shop/auth/register', account);
  const { body } = await backend.send<{ session_id: string }>(
    'GET',
    '/shop/tarnwell/login',
    undefined,
    await backend.signIn(account),
  );
  return { 'session-id': body.session_id };
}

const create = async (headers = {}) =>
  (
    await backend.send<ProjectReply>(
      'POST',
      `${api}/projects/`,
      { productFamilyId: '14', params: [{ attributeValues: values, slideCopies: {} }] },
      headers,
    )
  ).body;

const describe = (text: string) => ({
  checksum: createHash('md5').update(text).digest('hex'),
  size: text.length,
  pageCount: 20,
  extraData: { sourceOfProject: 'standard' },
  params: [{ attributeValues: values, slideCopies: { s1: 2 } }],
});
const send = ({ uploadUrl, uploadMethod, uploadHeaders }: Target, body: string) =>
  fetch(uploadUrl, { method: uploadMethod, headers: uploadHeaders, body });

test('a save counts once its text has arrived whole and is confirmed', async () => {
  const anna = await editorSession('anna@example.com');
  const { id } = await create(anna);
  const text = '{"title":"Zażółć gęślą jaźń"}';
  const { body: target } = await backend.send<Target>('POST', `${api}/projects/${id}/saves/`, describe(text), anna);
  const confirm = () =>
    backend.send('POST', `${api}/projects/${id}/saves/${target.filemapId}/uploaded/`, undefined, anna);

  expect((await confirm()).status).toBe(409);
  const damaged = await send(target, text.replace('ó', 'o'));
  expect([damaged.status, await damaged.text()]).toEqual([400, expect.stringContaining('<Message>')]);
  // The app repeats a request whose answer got lost.
  for (const _ of [1, 2]) expect((await send(target, text)).status).toBe(201);
  for (const _ of [1, 2]) expect((await confirm()).status).toBe(200);
  expect((await send(target, '{}')).status).toBe(400);

  const { body: project } = await backend.send<ProjectReply>('GET', `${api}/projects/${id}/`, undefined, anna);
  expect(project.params[0]).toMatchObject({ attributeValues: values, slideCopies: { s1: 2 } });
  expect(project.projectSave.extraData).toEqual({ sourceOfProject: 'standard' });
  expect(await (await fetch(project.projectSave.url)).text()).toBe(text);
});

test('a saved project opens wherever the server is reached, empties its photos when told to, and can be forgotten', async () => {
  const { uuid: earlier } = await saveTestProject(backend, await backend.signIn(), '770');
  const anna = await editorSession('anna@example.com');
  const { id } = await create(anna);
  const { body: target } = await backend.send<Target>('POST', `${api}/projects/${id}/saves/`, describe('{}'), anna);
  await send(target, '{}');
  await backend.send('POST', `${api}/projects/${id}/saves/${target.filemapId}/uploaded/`, undefined, anna);

  const otherway = backend.origin.replace('127.0.0.1', 'localhost');
  const read = async () =>
    (await (await fetch(`${otherway}${api}/projects/${id}/`, { headers: anna })).json()) as ProjectReply;
  const { projectSave } = await read();
  expect(projectSave).toMatchObject({ clearPhotosRequired: false, url: expect.stringContaining(`${otherway}/`) });
  const { body: saves } = await backend.send('GET', '/control/saves');
  expect(saves).toMatchObject([{ project: id, params: [{}] }, { project: earlier }]);

  await backend.control('clear-photos', { project: id });
  expect((await read()).projectSave).toMatchObject({ clearPhotosRequired: true, url: projectSave.url });
  await backend.control('forget-project', { project: id });
  expect(await read()).toEqual({ id: 'not_found' });
});

test('parameter sets come in the order of the question, however long that is', async () => {
  const combinations = Array.from({ length: 90 }, (_, index) => ({
    format: index % 2 ? '770' : '771',
    theme: ['porto', 'sahara', 'nordlys'][index % 3],
    note: `combination ${index}`,
  }));
  const query = `params=${encodeURIComponent(JSON.stringify(combinations))}&productFamilyId=14`;
  expect(query.length).toBeGreaterThan(8000);
  const { body } = await backend.send<{ attributeValues: object }[]>('GET', `${api}/project-params/?${query}`);
  expect(body.map(({ attributeValues }) => attributeValues)).toEqual(combinations);
});

test('a guest’s project belongs to the first who stores it', async () => {
  const [anna, ben] = [await editorSession('anna@example.com'), await editorSession('ben@example.com')];
  const { id } = await create();
  const save = (headers: Record<string, string>) =>
    backend.send('POST', `${api}/projects/${id}/saves/`, describe('{}'), headers);
  const read = (headers?: Record<string, string>) => backend.send('GET', `${api}/projects/${id}/`, undefined, headers);

  expect([(await read()).status, (await save({})).status]).toEqual([200, 401]);
  expect((await save(ben)).status).toBe(200);
  expect([(await read(ben)).status, (await read(anna)).status, (await save(anna)).status]).toEqual([200, 403, 403]);
  expect((await read({ 'session-id': 'invented' })).status).toBe(401);
});

test('a missing project answers exactly what makes the app forget it', async () => {
  expect(await backend.send('GET', `${api}/projects/gone/`)).toEqual({ status: 404, body: { id: 'not_found' } });
});

test('a photo is listed once it is confirmed as registered', async () => {
  const anna = await editorSession('anna@example.com');
  const { id } = await create(anna);
  const file = 'not really a photo';
  const photo = {
    name: 'a.jpg',
    checksum: describe(file).checksum.toUpperCase(),
    size: file.length,
    mimetype: 'image/jpeg',
    width: 4,
    height: 3,
  };
  const { body: target } = await backend.send<Target>(
    'POST',
    `${api}/photos/`,
    { ...photo, projectId: id, filemapId: 'p1', overwrite: true },
    anna,
  );
  await send(target, file);
  const confirm = (filename: string) =>
    backend.send('POST', `${api}/photos/p1/uploaded/`, { ...photo, id: 'p1', filename }, anna);
  const list = async () =>
    (await backend.send<{ results: { url: string }[] }>('GET', `${api}/photos/?projectId=${id}`, undefined, anna)).body
      .results;

  expect((await confirm('b.jpg')).status).toBe(409);
  expect(await list()).toEqual([]);
  await confirm('a.jpg');
  const [listed] = await list();
  expect(listed).toMatchObject({ id: 'p1', filename: 'a.jpg', width: 4 });
  expect(await (await fetch(listed!.url)).text()).toBe(file);

  const register = async (projectId: string, headers: Record<string, string>) =>
    (await backend.send('POST', `${api}/photos/`, { ...photo, projectId, filemapId: 'p1', overwrite: true }, headers))
      .status;
  expect(await register(id, anna)).toBe(200);
  expect(await list()).toEqual([listed]);
  const ben = await editorSession('ben@example.com');
  expect([await register(id, ben), await register((await create(ben)).id, ben)]).toEqual([403, 409]);
});

test.each([
  ['image/heic', 'image/heic'],
  ['text/html', 'application/octet-stream'],
  ['image/svg+xml', 'application/octet-stream'],
])('an upload that is said to be %s is served as %s', async (mimetype, served) => {
  const anna = await editorSession('anna@example.com');
  const { id: projectId } = await create(anna);
  const file = '<script>steal()</script>';
  const { checksum, size } = describe(file);
  const photo = { name: 'a', checksum, size, mimetype, projectId, filemapId: `said to be ${mimetype}` };
  const { body: target } = await backend.send<Target>('POST', `${api}/photos/`, photo, anna);
  await send(target, file);
  const { headers } = await fetch(target.uploadUrl.replace('/uploads/', '/files/'));
  expect([headers.get('content-type'), headers.get('x-content-type-options')]).toEqual([served, 'nosniff']);
});
