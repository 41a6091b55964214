import { randomUUID } from 'node:crypto';
import { familyOfProduct } from '../designs/families';
import { productDocument } from '../designs/familyDocuments';
import { emptySave, projectDocument, projectParams } from '../designs/projectDocuments';
import { type Call, fieldsOf, Refusal, Router } from '../http/Router';
import type { Accounts } from '../shop/Accounts';
import type { State } from '../state/State';
import type { Uploads } from '../storage/Uploads';
import { contextOf, familyById, notFound, productName } from './catalogueRoutes';
import type {
  ExternalPhotoRequest,
  Photo,
  PhotoConfirmation,
  PhotoRequest,
  Project,
  SaveRequest,
  SimpleParams,
  ThumbnailRequest,
} from './types';

const photosOnPage = 50;

/** Photos from elsewhere have a whole address of their own. */
const wholeAddress = (path: string, { origin }: Call) => path && new URL(path, origin).href;

/** Projects, their saves, thumbnails and photos. */
export function projectRoutes(state: State, accounts: Accounts, uploads: Uploads): Router {
  /** A project that nobody owns yet is open to all who know its id. */
  function readable(call: Call, id = call.params.id ?? ''): Project {
    const visitor = accounts.editorVisitor(call);
    const project = Object.hasOwn(state.data.projects, id) ? state.data.projects[id]! : notFound();
    if (project.ownerId !== null && project.ownerId !== visitor?.profile.id) {
      throw new Refusal(403, { error: 'This project belongs to somebody else.' });
    }
    return project;
  }

  /** The first signed-in person who stores something in a project becomes its owner. */
  function writable(call: Call, id?: string): Project {
    const project = readable(call, id);
    const owner = accounts.editorVisitor(call);
    if (!owner) throw new Refusal(401, { error: 'Sign in to store a project.' });
    state.change(() => (project.ownerId = owner.profile.id));
    return project;
  }

  function documentOf(project: Project, call: Call) {
    const context = contextOf(call);
    const family = familyById(project.familyId);
    const productId = project.params[0]?.attributeValues.format ?? '';
    const record = {
      ...project,
      save: { ...project.save, url: wholeAddress(project.save.url, call) },
      thumbnailUrl: wholeAddress(project.thumbnailUrl, call),
      params: project.params.map((set) => projectParams(family, set.attributeValues, context, set.slideCopies)),
      product: familyOfProduct(productId) ? productDocument(family, productId, productName(productId, context)) : null,
    };
    return projectDocument(family, record, context);
  }

  const findPhoto = (id = ''): Photo | undefined =>
    Object.hasOwn(state.data.photos, id) ? state.data.photos[id] : undefined;

  /** The photo known under the id, or a new one; never one of another project. */
  function writablePhoto(call: Call, id: string, projectId: string): Photo {
    writable(call, projectId);
    const photo = findPhoto(id) ?? { projectId, listed: null, pending: null };
    if (photo.projectId !== projectId) throw new Refusal(409, { error: 'This photo belongs to another project.' });
    return photo;
  }

  return new Router()
    .on('POST /projects', (call) => {
      const { productFamilyId, params } = fieldsOf<{ productFamilyId?: unknown; params?: SimpleParams[] }>(call);
      const family = familyById(productFamilyId);
      if (!params?.length) throw new Refusal(400, { error: 'A project needs its attribute values.' });
      const project: Project = {
        id: randomUUID(),
        familyId: family.id,
        ownerId: accounts.editorVisitor(call)?.profile.id ?? null,
        createdAt: new Date().toISOString(),
        params: params.map(({ attributeValues, slideCopies }) => ({
          attributeValues,
          slideCopies: slideCopies ?? {},
        })),
        save: emptySave,
        thumbnailUrl: '',
        pendingSaves: {},
        pendingThumbnail: null,
      };
      state.change((data) => (data.projects[project.id] = project));
      return documentOf(project, call);
    })
    .on('GET /projects/:id', (call) => documentOf(readable(call), call))
    .on('POST /projects/:id/saves', (call) => {
      const project = writable(call);
      const { checksum, size, ...save } = fieldsOf<SaveRequest>(call);
      const { pageCount, extraData, usedPhotosIds = [], params } = save;
      const upload = { checksum, size, sizeUnit: 'characters', contentType: 'application/json' } as const;
      const { id, target } = uploads.register(upload, call.origin);
      state.change(() => (project.pendingSaves[id] = { pageCount, extraData, usedPhotosIds, params }));
      return { ...target, filemapId: id };
    })
    .on('POST /projects/:id/saves/:save/uploaded', (call) => {
      const project = writable(call);
      const id = call.params.save ?? '';
      const pending = Object.hasOwn(project.pendingSaves, id) ? project.pendingSaves[id]! : notFound();
      const { params, ...save } = pending;
      const url = uploads.pathOf(id);
      state.change(() => {
        project.save = { ...save, url, savedAt: new Date().toISOString() };
        project.params = params;
        // The app confirms again when the answer got lost.
        project.pendingSaves = { [id]: pending };
      });
    })
    .on('POST /projects/:id/thumb', (call) => {
      const project = writable(call);
      const { checksum, size, name } = fieldsOf<ThumbnailRequest>(call);
      const contentType = name.endsWith('.png') ? 'image/png' : 'image/jpeg';
      const { id, target } = uploads.register({ checksum, size, sizeUnit: 'bytes', contentType }, call.origin);
      state.change(() => (project.pendingThumbnail = id));
      return target;
    })
    .on('POST /projects/:id/thumb/uploaded', (call) => {
      const project = writable(call);
      const url = uploads.pathOf(project.pendingThumbnail ?? '');
      state.change(() => (project.thumbnailUrl = url));
    })
    .on('POST /photos', (call) => {
      const { projectId, filemapId, ...details } = fieldsOf<PhotoRequest>(call);
      const photo = writablePhoto(call, filemapId, projectId);
      const { checksum, size, mimetype } = details;
      const upload = { checksum, size, sizeUnit: 'bytes', contentType: mimetype } as const;
      const { id, target } = uploads.register(upload, call.origin);
      state.change(({ photos }) => (photos[filemapId] = { ...photo, pending: { details, uploadId: id } }));
      return target;
    })
    .on('POST /photos/external', (call) => {
      const { projectId, filemapId, externalUrl, ...details } = fieldsOf<ExternalPhotoRequest>(call);
      const photo = writablePhoto(call, filemapId, projectId);
      state.change(({ photos }) => (photos[filemapId] = { ...photo, listed: { details, url: externalUrl } }));
    })
    .on('POST /photos/:photo/uploaded', (call) => {
      const photo = findPhoto(call.params.photo) ?? notFound();
      writable(call, photo.projectId);
      const { filename, checksum, mimetype, size } = fieldsOf<PhotoConfirmation>(call);
      const { details, uploadId } = photo.pending ?? notFound();
      const isSame =
        filename === details.name &&
        checksum === details.checksum &&
        mimetype === details.mimetype &&
        size === details.size;
      if (!isSame) throw new Refusal(409, { error: 'This is not the photo that was registered.' });
      const url = uploads.pathOf(uploadId);
      state.change(() => (photo.listed = { details, url }));
    })
    .on('GET /photos', (call) => {
      const project = readable(call, call.url.searchParams.get('projectId') ?? '');
      const results = Object.entries(state.data.photos).flatMap(([id, { projectId, listed }]) =>
        projectId === project.id && listed
          ? [{ ...listed.details, id, url: wholeAddress(listed.url, call), filename: listed.details.name }]
          : [],
      );
      const offset = Number(call.url.searchParams.get('offset') ?? 0);
      return { results: results.slice(offset, offset + photosOnPage) };
    });
}
