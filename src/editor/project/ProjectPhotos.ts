import { actionBound, makeObservable, observableRef } from 'mobx';
import { isAnotherPhoto } from '@/common/isAnotherPhoto';
import { isReshaped } from '@/common/isReshaped';
import type { SyncedPhotosSource } from '@/editor/kinds/DevicePhoto';
import type { PhotoInSave, SelectedPhotoEntry, UsedPhotoEntry } from '@/editor/kinds/SelectedPhotoEntry';
import type { SizeLike } from '@/engine/base/geometryTypes';
import { randomUUID } from '@/platform/randomUUID';
import { IdUuidMap } from './IdUuidMap';

/**
 * Under which uuid the open project knows a photo of the device. Photo slots hold nothing but the uuid, so a photo
 * that loses its pair is lost to them. Nobody is told of changes: pair a photo before a slot takes it.
 */
export class ProjectPhotos {
  readonly idUuidMap = new IdUuidMap();
  /** By their ids. The device may hide photos for a while, and the engine still has to know their sizes. */
  private readonly lastSeen = new Map<string, PhotoInSave>();
  /** The photo slot that is being edited, by its place among all slots of the presentation. */
  selectedImageSlotIndex: number | null = null;

  constructor(private readonly photoStore: SyncedPhotosSource) {
    makeObservable(this, {
      selectedImageSlotIndex: observableRef,
      setSelectedImageSlotIndex: actionBound,
      dispose: actionBound,
    });
  }

  /** Answers the photo's uuid, a new one for a new photo. */
  add(photoId: string): string {
    const uuid = this.getUuid(photoId) ?? randomUUID();
    this.pair(photoId, uuid);
    return uuid;
  }

  deleteById(photoId: string): void {
    this.idUuidMap.deleteById(photoId);
  }

  deleteByUuid(uuid: string): void {
    this.idUuidMap.deleteByUuid(uuid);
  }

  removeUnusedDevicePhotos(usedUuids: readonly string[]): void {
    const used = new Set(usedUuids);
    for (const uuid of this.getUuids()) if (!used.has(uuid)) this.deleteByUuid(uuid);
  }

  getUuid(photoId: string): string | undefined {
    this.tellApart(photoId);
    return this.idUuidMap.getUuid(photoId);
  }

  getId(uuid: string): string | undefined {
    this.tellApart(this.idUuidMap.getId(uuid) ?? '');
    return this.idUuidMap.getId(uuid);
  }

  /** In pixels, also of a photo that the device doesn't show now. */
  getSize(uuid: string): SizeLike | undefined {
    const id = this.getId(uuid) ?? '';
    const { width, height } = this.photoStore.sync.syncedPhotos.get(id) ?? this.lastSeen.get(id) ?? {};
    return width && height ? { width, height } : undefined;
  }

  /** Whether the photo was cropped or turned on the device after it was placed. */
  isReshaped(uuid: string): boolean {
    const id = this.getId(uuid) ?? '';
    return isReshaped(this.lastSeen.get(id), this.photoStore.sync.syncedPhotos.get(id));
  }

  getIds(): string[] {
    return this.idUuidMap.toArray().map(({ id }) => id);
  }

  getUuids(): string[] {
    return this.idUuidMap.toArray().map(({ uuid }) => uuid);
  }

  /** The photos that are on the device now. */
  getActualPhotoIdUuidArrayForSave(): UsedPhotoEntry[] {
    const { syncedPhotos } = this.photoStore.sync;
    return this.getUuids().flatMap((photoUuid) => {
      const photo = syncedPhotos.get(this.getId(photoUuid) ?? '');
      return photo ? [{ photo, photoUuid }] : [];
    });
  }

  /**
   * Those of the given photos that the device doesn't show now. That need not mean they are deleted: access to them may
   * have been withdrawn for a while.
   */
  getMissingPhotos(usedUuids: readonly string[]): SelectedPhotoEntry[] {
    const { syncedPhotos } = this.photoStore.sync;
    return usedUuids.flatMap((photoUuid) => {
      const photoId = this.getId(photoUuid);
      if (photoId === undefined || syncedPhotos.has(photoId)) return [];
      const photo = this.lastSeen.get(photoId);
      return photo ? { photo, photoUuid } : { photoId, photoUuid };
    });
  }

  /** Adds what a project's save has kept. */
  updateFromJSON(entries: readonly SelectedPhotoEntry[]): void {
    for (const { photo, photoId, photoUuid } of entries) {
      const id = photo?.id ?? photoId;
      if (!id) continue;
      const isTaken = this.getUuid(id) !== undefined && isAnotherPhoto(photo, this.lastSeen.get(id));
      this.pair(isTaken ? photoUuid : id, photoUuid, photo);
    }
  }

  setSelectedImageSlotIndex(index: number | null): void {
    this.selectedImageSlotIndex = index;
  }

  dispose(): void {
    this.idUuidMap.clear();
    this.lastSeen.clear();
    this.selectedImageSlotIndex = null;
  }

  private pair(photoId: string, uuid: string, saved?: PhotoInSave | null): void {
    this.idUuidMap.set(photoId, uuid);
    const photo = saved ?? this.photoStore.sync.syncedPhotos.get(photoId);
    if (photo) this.lastSeen.set(photoId, photo);
  }

  /**
   * The device may come to show another photo under the id of one from another phone. The project's photo then gets an
   * id that no device has, its uuid, and counts as missing.
   */
  private tellApart(photoId: string): void {
    const photo = this.lastSeen.get(photoId);
    const uuid = this.idUuidMap.getUuid(photoId);
    if (!photo || !uuid || !isAnotherPhoto(photo, this.photoStore.sync.syncedPhotos.get(photoId))) return;
    this.lastSeen.delete(photoId);
    this.pair(uuid, uuid, photo);
  }
}
