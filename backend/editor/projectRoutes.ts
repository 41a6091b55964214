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
    return projectDocument(family, {
      ...project,
      params: project.params.map((set) => projectParams(family, set.attributeValues, context, set.slideCopies)),
      product: familyOfProduct(productId) ? productDocument(family, productId, productName(productId, context)) : null,
    });
  }

  const photoOf = (id = ''): Photo => (Object.hasOwn(state.data.photos, id) ? state.data.photos[id]! : notFound());

  return (
    new Router()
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
        const { checksum, size, pageCount, extraData, params } = fieldsOf<SaveRequest>(call);
        const upload = { checksum, size, sizeUnit: 'characters', contentType: 'application/json' } as const;
        const { id, target } = uploads.register(upload, call.origin);
        state.change(() => (project.pendingSaves[id] = { pageCount, extraData, params }));
        return { ...target, filemapId: id };
      })
      .on('POST /projects/:id/saves/:save/uploaded', (call) => {
        const project = writable(call);
        const id = call.params.save ?? '';
        const pending = Object.hasOwn(project.pendingSaves, id) ? project.pendingSaves[id]! : notFound();
        const url = uploads.addressOf(id, call.origin);
        state.change(() => {
          project.save = { pageCount: pending.pageCount, extraData: pending.extraData, url };
          project.params = pending.params;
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
        const url = uploads.addressOf(project.pendingThumbnail ?? '', call.origin);
        state.change(() => (project.thumbnailUrl = url));
      })
      .on('POST /photos', (call) => {
        const { projectId, filemapId, ...details } = fieldsOf<PhotoRequest>(call);
        writable(call, projectId);
        const { checksum, size, mimetype } = details;
        const upload = { checksum, size, sizeUnit: 'bytes', contentType: mimetype } as const;
        const { id, target } = uploads.register(upload, call.origin);
        state.change((data) => (data.photos[filemapId] = { projectId, details, url: null, uploadId: id }));
        return target;
      })
      .on('POST /photos/external', (call) => {
        const { projectId, filemapId, externalUrl, ...details } = fieldsOf<ExternalPhotoRequest>(call);
        writable(call, projectId);
        state.change((data) => (data.photos[filemapId] = { projectId, details, url: externalUrl, uploadId: null }));
      })
      .on('POST /photos/:photo/uploaded', (call) => {
        const photo = photoOf(call.params.photo);
        writable(call, photo.projectId);
        const { filename, checksum, mimetype, size } = fieldsOf<PhotoConfirmation>(call);
        const { details } = photo;
        const isSame =
          filename === details.name &&
          checksum === details.checksum &&
          mimetype === details.mimetype &&
          size === details.size;
        if (!isSame) throw new Refusal(409, { error: 'This is not the photo that was registered.' });
        const url = uploads.addressOf(photo.uploadId ?? '', call.origin);
        state.change(() => (photo.url = url));
      })
      // The app reads the first page only, so all photos stand on it.
      .on('GET /photos', (call) => {
        const project = readable(call, call.url.searchParams.get('projectId') ?? '');
        const photos = Object.entries(state.data.photos).filter(
          ([, { projectId, url }]) => projectId === project.id && url,
        );
        return { results: photos.map(([id, { details, url }]) => ({ ...details, id, url, filename: details.name })) };
      })
  );
}
