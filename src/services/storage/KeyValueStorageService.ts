import { isRecord } from '@/common/isRecord';
import { CURRENT_SYNC_VERSION } from '@/common/PhotoSyncLevel';
import { isRegion, type Region } from '@/common/Region';
import { type KeyValueStore, keyValueStores } from '@/platform/keyValueStore';
import { AuthToken } from './AuthToken';
import { readJson, readList, readRecord, writeJson } from './json';
import { mergeUserStores } from './mergeUserStores';
import { printStore } from './printStore';
import type { FcmTriggerRecord, LocalProject, LocalProjectMeta, SavedPhoto } from './records';
import { storageCipher } from './storageCipher';

const anonymousStore = 'user-anonymous-storage';
const signedInUserId = 'signedInUserId';
const addedToCartProjects = 'addedToCartProjects';
const readMessages = 'readMessages';
const photoPrefix = 'photo@';
const photosSavedInBackground = 'photosSavedDuringBackgroundProcessing';
/** In milliseconds. Photos that were chosen longer ago would come as a surprise. */
const longestChoice = 24 * 60 * 60 * 1000;
const localProjectKeys = (projectId: string) =>
  [`localProjectsMeta@${projectId}`, `localProjects@${projectId}`] as const;

/**
 * Everything that the app keeps between runs, apart from its files. One operation per key, so that no other
 * code knows a key's name, its store or its encoding. All instances see the same values.
 */
export class KeyValueStorageService {
  private readonly photoStorage = keyValueStores.open('global-app-photo-storage');
  private readonly storage = keyValueStores.open('global-app-storage');
  private userStorageName = anonymousStore;
  /** Keys that the guest's store gives up once the user's own has written them. */
  private takenAlong = new Set<string>();

  constructor() {
    // A start without a network can't ask who is signed in, and what they make must not go to whoever comes next.
    const userId = this.getAuthToken() && this.storage.getString(signedInUserId);
    if (userId) this.openUserStorage(userId);
  }

  // The stores as wholes

  /** Works on that user's store from here on. Only a restart leads back to the anonymous one. */
  openUserStorage(userId: string | number): void {
    this.userStorageName = `user-${userId}-storage`;
  }

  /** Resolves once the kept project would survive the end of the app. Rejects when there is no room for it. */
  async flushLocalProject(projectId: string): Promise<void> {
    const refused = await this.flushUserStorage();
    if (localProjectKeys(projectId).some((key) => refused.includes(key))) throw new Error('No room for the project');
  }

  /** For whoever is signed in: the next start opens it at once. Also takes along what was done before. */
  initUserStorage(userId: string | number): void {
    this.storage.set(signedInUserId, String(userId));
    this.openUserStorage(userId);
    this.migrateAnonymousStorageToUserStorage();
  }

  migrateAnonymousStorageToUserStorage(): void {
    const { userStorage } = this;
    const anonymous = keyValueStores.open(anonymousStore);
    const keys = anonymous.getAllKeys();
    const documents = keys.filter((key) => key.startsWith('localProjects@'));
    // The others found no room in the store of an account, which has them in its list.
    const listed = documents.filter((key) => keys.includes(key.replace('@', 'Meta@')));
    this.takenAlong = new Set([...keys.filter((key) => !documents.includes(key)), ...listed]);
    if (!this.takenAlong.size) return;
    // Projects that a guest put in the cart belong to that guest's cart.
    mergeUserStores(anonymous, userStorage, [addedToCartProjects, ...documents]);
    // Last, so that they take no room from the list: it says whose they are.
    listed.forEach((key) => userStorage.set(key, anonymous.getString(key)!));
    void this.flushUserStorage();
  }

  clearAll(): void {
    this.storage.clearAll();
    this.userStorage.clearAll();
    this.photoStorage.clearAll();
  }

  print(): void {
    printStore('Global storage:', this.storage);
    printStore('User storage:', this.userStorage);
    printStore('Photos storage:', this.photoStorage);
  }

  // Start-up, region and credentials

  saveHasAppBeenOpenedBefore(): void {
    this.storage.set('hasAppBeenOpenedBefore', true);
  }

  getHasAppBeenOpenedBefore(): boolean {
    return this.storage.getBoolean('hasAppBeenOpenedBefore') ?? false;
  }

  saveActiveRegion(region: Region): void {
    this.storage.set('activeRegion', region);
  }

  getActiveRegion(): Region | null {
    const region = this.storage.getString('activeRegion');
    return isRegion(region) ? region : null;
  }

  saveAuthToken(token: AuthToken): void {
    const { accessToken, refreshToken, tokenType, expiresAt } = token;
    this.storage.set(
      'authToken',
      storageCipher.encrypt(JSON.stringify({ accessToken, refreshToken, tokenType, expiresAt })),
    );
  }

  getAuthToken(): AuthToken | null {
    const text = storageCipher.decrypt(this.storage.getString('authToken') ?? '');
    return text ? new AuthToken(JSON.parse(text)) : null;
  }

  /** With the id of the person whose it was. */
  deleteAuthToken(): void {
    this.storage.remove('authToken');
    this.storage.remove(signedInUserId);
  }

  saveSignOutMessageToDisplay(text: string): void {
    this.storage.set('SignOutMessageToDisplay', text);
  }

  getSignOutMessageToDisplay(): string | null {
    return this.storage.getString('SignOutMessageToDisplay') ?? null;
  }

  deleteSignOutMessageToDisplay(): void {
    this.storage.remove('SignOutMessageToDisplay');
  }

  // Tutorials and times of the device

  saveIsImageActionsTutorialAlreadySeen(): void {
    this.storage.set('imageActionsTutorialSeen', true);
  }

  getIsImageActionsTutorialAlreadySeen(): boolean {
    return this.storage.getBoolean('imageActionsTutorialSeen') ?? false;
  }

  saveIsSlidesOrderTutorialAlreadySeen(): void {
    this.storage.set('slidesOrderTutorialSeen', true);
  }

  getIsSlidesOrderTutorialAlreadySeen(): boolean {
    return this.storage.getBoolean('slidesOrderTutorialSeen') ?? false;
  }

  saveCartIdThatShouldNotDisplayCrossSellingPage(cartId: number): void {
    this.storage.set('cartNumberThatShouldNotDisplayCrossSellingPage', cartId);
  }

  getCartIdThatShouldNotDisplayCrossSellingPage(): number | null {
    return this.storage.getNumber('cartNumberThatShouldNotDisplayCrossSellingPage') ?? null;
  }

  deleteCartIdThatShouldNotDisplayCrossSellingPage(): void {
    this.storage.remove('cartNumberThatShouldNotDisplayCrossSellingPage');
  }

  saveLastSyncedTime(time: number): void {
    this.storage.set('lastSyncedTime', time);
  }

  getLastSyncedTime(): number {
    return this.storage.getNumber('lastSyncedTime') ?? 0;
  }

  saveLastLocalNotificationDateForPropositions(): void {
    this.storage.set('lastLocalNotificationDateForPropositions', Date.now());
  }

  /** In milliseconds since the epoch; 0 when no proposition was announced since the last press on one. */
  getLastLocalNotificationDateForPropositions(): number {
    return this.storage.getNumber('lastLocalNotificationDateForPropositions') ?? 0;
  }

  deleteLastLocalNotificationDateForPropositions(): void {
    this.storage.remove('lastLocalNotificationDateForPropositions');
  }

  // Debug panel

  saveDebugAlbumName(name: string): void {
    this.storage.set('debugPanelAlbumName', name);
  }

  getDebugAlbumName(): string {
    return this.storage.getString('debugPanelAlbumName') ?? '';
  }

  saveDebugValue(name: string, value: string): void {
    this.storage.set(`debugPanel${name}`, value);
  }

  getDebugValue(name: string): string | undefined {
    return this.storage.getString(`debugPanel${name}`);
  }

  saveDebugFcmTriggerCountAndLastMessage(message?: string): void {
    this.storage.set('debugPanelFcmTriggerCount', this.getDebugFcmTriggerCountAndLastMessage().triggerCount + 1);
    this.storage.set('debugPanelFcmTriggerLastTime', Date.now());
    if (message) this.storage.set('debugPanelFcmTriggerLastMessage', message);
    else this.storage.remove('debugPanelFcmTriggerLastMessage');
  }

  getDebugFcmTriggerCountAndLastMessage(): FcmTriggerRecord {
    const time = this.storage.getNumber('debugPanelFcmTriggerLastTime');
    return {
      triggerCount: this.storage.getNumber('debugPanelFcmTriggerCount') ?? 0,
      lastMessage: this.storage.getString('debugPanelFcmTriggerLastMessage'),
      lastTriggerTime: time === undefined ? undefined : new Date(time),
    };
  }

  // What belongs to one person

  saveUserReadMessageId(id: string | number): void {
    writeJson(this.userStorage, readMessages, [...this.getUserReadMessagesIds(), id]);
  }

  getUserReadMessagesIds(): (string | number)[] {
    return readList(this.userStorage, readMessages);
  }

  deleteAllUserReadMessagesIds(): void {
    this.userStorage.remove(readMessages);
  }

  saveIsGalleryTutorialAlreadySeen(): void {
    this.userStorage.set('galleryTutorialSeen', true);
  }

  getIsGalleryTutorialAlreadySeen(): boolean {
    return this.userStorage.getBoolean('galleryTutorialSeen') ?? false;
  }

  saveDeliveryPickupPoint(providerId: string | number, point: unknown): void {
    writeJson(this.userStorage, 'deliveryPickupPoints', { ...this.getDeliveryPickupPoint(), [providerId]: point });
  }

  /** The chosen points of all providers, by provider id. */
  getDeliveryPickupPoint(): Record<string, unknown> {
    return readRecord(this.userStorage, 'deliveryPickupPoints');
  }

  deleteDeliveryPickupPoints(): void {
    this.userStorage.remove('deliveryPickupPoints');
  }

  saveLastDateAppReviewed(date: string): void {
    this.userStorage.set('lastDateAppReviewed', date);
  }

  getLastDateAppReviewed(): string | undefined {
    return this.userStorage.getString('lastDateAppReviewed');
  }

  saveLastPhotoPermissionsScreenSeenTime(time: number): void {
    this.userStorage.set('lastPhotoPermissionScreenSeenTime', time);
  }

  getLastPhotoPermissionsScreenSeenTime(): number {
    return this.userStorage.getNumber('lastPhotoPermissionScreenSeenTime') ?? 0;
  }

  deleteLastPhotoPermissionsScreenSeenTime(): void {
    this.userStorage.remove('lastPhotoPermissionScreenSeenTime');
  }

  /** The cart that was sent to be ordered, until the shop has answered. */
  saveSentCartId(cartId: number): void {
    this.userStorage.set('sentCartId', cartId);
  }

  getSentCartId(): number | null {
    return this.userStorage.getNumber('sentCartId') ?? null;
  }

  deleteSentCartId(): void {
    this.userStorage.remove('sentCartId');
  }

  // Projects

  saveAddedToCartProjects(ids: readonly string[]): void {
    writeJson(this.userStorage, addedToCartProjects, ids);
  }

  saveAddedToCartProject(id: string): void {
    if (this.getAddedToCartProject(id) === null) this.saveAddedToCartProjects([...this.getAddedToCartProjects(), id]);
  }

  removeAddedToCartProject(id: string): void {
    this.saveAddedToCartProjects(this.getAddedToCartProjects().filter((other) => other !== id));
  }

  getAddedToCartProjects(): string[] {
    return readList(this.userStorage, addedToCartProjects);
  }

  getAddedToCartProject(id: string): string | null {
    return this.getAddedToCartProjects().includes(id) ? id : null;
  }

  /** Takes a `LocalProject` as text. Answers how to put back what was kept before. */
  saveProjectLocally(text: string, meta: LocalProjectMeta): () => void {
    const { userStorage } = this;
    const before = localProjectKeys(meta.projectId).map((key) => [key, userStorage.getString(key)] as const);
    const putBack = () => {
      for (const [key, text] of before) {
        if (text === undefined) userStorage.remove(key);
        else userStorage.set(key, text);
      }
    };
    const [metaKey, projectKey] = localProjectKeys(meta.projectId);
    // The app may end in between, and what the list shows has to open.
    userStorage.set(projectKey, text);
    writeJson(userStorage, metaKey, meta);
    return putBack;
  }

  getLocalProjectsMeta(): LocalProjectMeta[] {
    const keys = this.userStorage.getAllKeys().filter((key) => key.startsWith('localProjectsMeta'));
    return keys.map((key) => readJson(this.userStorage, key)).filter(isRecord) as unknown as LocalProjectMeta[];
  }

  getLocalProject(projectId: string): LocalProject | null {
    const [, key] = localProjectKeys(projectId);
    // When somebody signed in, there may have been room for its entry only.
    const project = readJson(this.userStorage, key) ?? readJson(keyValueStores.open(anonymousStore), key);
    return isRecord(project) ? (project as unknown as LocalProject) : null;
  }

  removeLocalProject(projectId: string): void {
    // Its documents may still be with the guest's.
    for (const store of [this.userStorage, keyValueStores.open(anonymousStore)]) {
      localProjectKeys(projectId).forEach((key) => store.remove(key));
    }
  }

  /** Those being chosen for a project or, while it is new, for its kind. An empty list leaves nothing behind. */
  saveChosenPhotos(place: string, photoIds: readonly string[]): void {
    const key = `chosenPhotos@${place}`;
    if (photoIds.length) writeJson(this.userStorage, key, { photoIds, time: Date.now() });
    else this.userStorage.remove(key);
  }

  getChosenPhotos(place: string): string[] {
    const { photoIds, time } = readRecord(this.userStorage, `chosenPhotos@${place}`);
    return Array.isArray(photoIds) && Date.now() - Number(time) < longestChoice ? photoIds : [];
  }

  updateProjectPropositions(propositions: readonly unknown[]): void {
    writeJson(this.userStorage, 'projectPropositions/v3', propositions);
  }

  getProjectPropositions(): unknown[] {
    return readList(this.userStorage, 'projectPropositions/v3');
  }

  updateAutoCreationPropositions(propositions: readonly unknown[]): void {
    writeJson(this.userStorage, 'autoCreationPropositions/v1', propositions);
  }

  getAutoCreationPropositions(): unknown[] {
    return readList(this.userStorage, 'autoCreationPropositions/v1');
  }

  // Photos

  savePhoto(photo: SavedPhoto, fromBackground = false): void {
    writeJson(this.photoStorage, photoPrefix + photo.id, { ...photo, syncVersion: CURRENT_SYNC_VERSION });
    if (fromBackground)
      this.storage.set(photosSavedInBackground, this.getNumberOfPhotosSavedDuringBackgroundProcessing() + 1);
  }

  getNumberOfPhotosSavedDuringBackgroundProcessing(): number {
    return this.storage.getNumber(photosSavedInBackground) ?? 0;
  }

  getPhotoById(id: string): SavedPhoto | undefined {
    const photo = readJson(this.photoStorage, photoPrefix + id);
    return isRecord(photo) ? (photo as unknown as SavedPhoto) : undefined;
  }

  getAllPhotos(): SavedPhoto[] {
    // Older versions counted in this store.
    if (this.photoStorage.getNumber(photosSavedInBackground) !== undefined)
      this.photoStorage.remove(photosSavedInBackground);
    const records = this.getPhotoKeys().map((key) => readJson(this.photoStorage, key));
    return records.filter(isRecord) as unknown as SavedPhoto[];
  }

  /** Without reading the records. */
  getPhotoIds(): string[] {
    return this.getPhotoKeys().map((key) => key.slice(photoPrefix.length));
  }

  deletePhotoById(id: string): void {
    this.photoStorage.remove(photoPrefix + id);
  }

  savePhotosQueue(text: string): void {
    this.photoStorage.set('photosQueue', text);
  }

  loadPhotosQueue(): string | undefined {
    return this.photoStorage.getString('photosQueue');
  }

  /** Answers the keys for which there is no room. */
  private async flushUserStorage(): Promise<readonly string[]> {
    // A write that began before the sign-in holds nothing of what was taken along.
    const { takenAlong } = this;
    const refused = await keyValueStores.flush(this.userStorageName);
    if (!takenAlong.size) return refused;
    const anonymous = keyValueStores.open(anonymousStore);
    for (const key of [...takenAlong].filter((taken) => !refused.includes(taken))) {
      anonymous.remove(key);
      takenAlong.delete(key);
    }
    // Emptied key by key, a phone's file stays as large as it was.
    if (!anonymous.getAllKeys().length) anonymous.clearAll();
    return refused;
  }

  private get userStorage(): KeyValueStore {
    return keyValueStores.open(this.userStorageName);
  }

  private getPhotoKeys(): string[] {
    return this.photoStorage.getAllKeys().filter((key) => key.startsWith(photoPrefix));
  }
}
