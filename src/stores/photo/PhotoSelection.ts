import { makeAutoObservable, observableRef, observableShallow } from 'mobx';
import type { PhotosLimit } from '@/common/PhotosLimit';
import { t } from '@/i18n/t';
import { haptics } from '@/platform/haptics';
import { prepareToFindFaces } from '@/platform/photoAnalysis';
import { toast } from '@/platform/toast';
import { log } from '@/services/errorTracking/log';
import { type PhotoLimitations, PhotoLimitationsUtil } from './PhotoLimitationsUtil';
import { type GridPoint, PhotoSelectionUtil } from './PhotoSelectionUtil';
import type { SyncedPhotos } from './updateStoredPhoto';

export interface PhotoSelectionOwner {
  readonly sync: SyncedPhotos & { bumpScoreCalculationPriority(photoId: string): Promise<void> };
  readonly getPhotoLimitations: () => PhotoLimitations;
}

/** In milliseconds. */
const timeBetweenWarnings = 2000;
const noCell = -1;

/** The photos chosen for the open project in the order of choice, one entry for each copy. */
export class PhotoSelection {
  selectedPhotoIds: string[] = [];
  /** Copies by photo, so that a cell of the grid follows nothing but its own photo. */
  private readonly counts = new Map<string, number>();

  private limitGetter = (): PhotosLimit => ({ min: 0, max: 0 });
  private usedPhotosGetter = (): number => 0;

  /** What a drag in progress adds or, when it started on a selected photo, takes away. */
  private readonly gesturePhotos = new Map<string, true>();
  private isGestureSelecting = true;
  private startCell = noCell;
  private previousCell = noCell;

  private wasWarned = false;

  constructor(private readonly owner: PhotoSelectionOwner) {
    makeAutoObservable<
      this,
      | 'owner'
      | 'counts'
      | 'gesturePhotos'
      | 'limitGetter'
      | 'usedPhotosGetter'
      | 'startCell'
      | 'previousCell'
      | 'wasWarned'
    >(
      this,
      {
        owner: false,
        startCell: false,
        previousCell: false,
        wasWarned: false,
        selectedPhotoIds: observableShallow,
        counts: observableShallow,
        gesturePhotos: observableShallow,
        limitGetter: observableRef,
        usedPhotosGetter: false,
        // MobX knows no setters without a getter.
        getNumberOfPhotosUsedInPresentation: false,
      },
      { autoBind: true },
    );
  }

  /** The editor store installs the limit of the open project. */
  set getPhotosLimit(getter: () => PhotosLimit) {
    this.limitGetter = getter;
  }
  get getPhotosLimit(): () => PhotosLimit {
    return this.limitGetter;
  }

  /** The presentation installs how many photos the open project holds already. */
  set getNumberOfPhotosUsedInPresentation(getter: () => number) {
    this.usedPhotosGetter = getter;
  }

  /** With a drag in progress. */
  get numberOfSelectedPhotos(): number {
    return this.selectedPhotoIds.length + (this.isGestureSelecting ? 1 : -1) * this.gesturePhotos.size;
  }

  /** With a drag in progress. */
  getPhotoSelectionCount(photoId: string): number {
    const change = this.gesturePhotos.has(photoId) ? 1 : 0;
    return (this.counts.get(photoId) ?? 0) + (this.isGestureSelecting ? change : -change);
  }

  containsPhoto(photoId: string): boolean {
    return this.counts.has(photoId);
  }

  /** Whether the open product can be made with the photo. One that isn't known yet may turn out well. */
  accepts(photoId: string): boolean {
    const photo = this.owner.sync.syncedPhotos.get(photoId);
    return PhotoLimitationsUtil.getPhotoProblems(this.owner.getPhotoLimitations(), photo).length === 0;
  }

  /**
   * Answers the id, or nothing when the product doesn't take the photo or the maximum is reached. Picked photos are
   * scored first, unless `bump` is false.
   */
  addPhotoToSelection(photoId: string, bump = true): string | undefined {
    if (!this.accepts(photoId) || !this.isBelowMaximum()) return undefined;
    this.wasWarned = false;
    this.selectedPhotoIds.push(photoId);
    this.counts.set(photoId, (this.counts.get(photoId) ?? 0) + 1);
    prepareToFindFaces().catch(() => undefined);
    if (bump) {
      const noteFailure = (error: unknown) => log.v('A picked photo was not scored', { error: String(error) });
      this.owner.sync.bumpScoreCalculationPriority(photoId).catch(noteFailure);
    }
    return photoId;
  }

  /** With all its copies. */
  unselectPhoto(photoId: string): void {
    this.unselectPhotos([photoId]);
  }

  togglePhotoSelection(photoId: string): void {
    if (this.containsPhoto(photoId)) this.unselectPhoto(photoId);
    else this.addPhotoToSelection(photoId);
  }

  increasePhotoCount(photoId: string): void {
    if (this.containsPhoto(photoId)) this.addPhotoToSelection(photoId);
  }

  decreasePhotoCount(photoId: string): void {
    const index = this.selectedPhotoIds.lastIndexOf(photoId);
    if (index < 0) return;
    this.selectedPhotoIds.splice(index, 1);
    const count = (this.counts.get(photoId) ?? 0) - 1;
    if (count > 0) this.counts.set(photoId, count);
    else this.counts.delete(photoId);
  }

  /** The same photos in another order. */
  arrange(photoIds: readonly string[]): void {
    this.selectedPhotoIds = [...photoIds];
  }

  /**
   * A drag over the grid begins. `point` is the touch on the visible grid, `photoIds` what the grid shows in its
   * order. The last two arguments describe the grid: the space above its first row and the side of a cell.
   */
  onGestureStart(
    point: GridPoint,
    photoIds: readonly string[],
    scrollOffset: number,
    topPadding?: number,
    itemSize?: number,
  ): void {
    this.startCell = findCell(point, scrollOffset, topPadding, itemSize);
    const photoId = photoIds[this.startCell];
    this.isGestureSelecting = photoId === undefined || !this.containsPhoto(photoId);
  }

  onGestureSelection(
    point: GridPoint,
    photoIds: readonly string[],
    scrollOffset: number,
    topPadding?: number,
    itemSize?: number,
  ): void {
    const currentCell = findCell(point, scrollOffset, topPadding, itemSize);
    if (currentCell === this.previousCell || this.startCell === noCell) return;
    this.previousCell = currentCell;
    this.setGesturePhotos(this.choosePhotos(photoIds, currentCell));
  }

  onGestureEnded(photoIds: readonly string[]): void {
    // A copy: looking up 20,000 photos in the observable map takes more than a frame.
    const chosenIds = new Set(this.gesturePhotos.keys());
    const shownIds = new Set(photoIds.filter((id) => chosenIds.has(id)));
    const isSelecting = this.isGestureSelecting;
    this.clearGesture();
    if (!isSelecting) return this.unselectPhotos([...chosenIds]);
    for (const id of chosenIds) if (shownIds.has(id)) this.addPhotoToSelection(id);
  }

  /** The installed getters stay. */
  dispose(): void {
    this.selectedPhotoIds = [];
    this.counts.clear();
    this.clearGesture();
    this.wasWarned = false;
  }

  /** From the cell where the drag began to the current one, in that direction: the first ones win the last places. */
  private choosePhotos(photoIds: readonly string[], currentCell: number): Set<string> {
    const chosenIds = new Set<string>();
    const { syncedPhotos } = this.owner.sync;
    const step = currentCell < this.startCell ? -1 : 1;
    for (let cell = this.startCell; cell !== currentCell + step; cell += step) {
      const photoId = photoIds[cell];
      if (photoId === undefined) continue;
      const isSelected = this.containsPhoto(photoId);
      // Whatever is chosen can be let go.
      if (this.isGestureSelecting && !(syncedPhotos.has(photoId) && this.accepts(photoId))) continue;
      const isChosen = this.isGestureSelecting ? this.isBelowMaximum(chosenIds.size) && !isSelected : isSelected;
      if (isChosen) chosenIds.add(photoId);
    }
    return chosenIds;
  }

  /** Touches only what differs: every cell that follows one of these is drawn again. */
  private setGesturePhotos(photoIds: ReadonlySet<string>): void {
    for (const id of this.gesturePhotos.keys()) if (!photoIds.has(id)) this.gesturePhotos.delete(id);
    for (const id of photoIds) if (!this.gesturePhotos.has(id)) this.gesturePhotos.set(id, true);
  }

  private clearGesture(): void {
    this.gesturePhotos.clear();
    this.isGestureSelecting = true;
    this.startCell = noCell;
    this.previousCell = noCell;
  }

  private unselectPhotos(photoIds: readonly string[]): void {
    photoIds.forEach((id) => this.counts.delete(id));
    this.selectedPhotoIds = this.selectedPhotoIds.filter((id) => this.counts.has(id));
  }

  /**
   * Warns when it isn't. `extra` photos are on their way into the selection. Only a photo that got in arms the warning
   * again: a drag asks for the same photos at every movement.
   */
  private isBelowMaximum(extra = 0): boolean {
    const { max } = this.limitGetter();
    if (this.selectedPhotoIds.length + extra + this.usedPhotosGetter() < max) return true;
    if (!this.wasWarned) this.warnOfMaximum(max);
    return false;
  }

  private warnOfMaximum(count: number): void {
    toast.show({ type: 'warning', text1: t('photoGallery:toManyPhotosSelectedError.text', { count }) });
    haptics.warn();
    this.wasWarned = true;
    setTimeout(() => (this.wasWarned = false), timeBetweenWarnings);
  }
}

const findCell = ({ x, y }: GridPoint, scrollOffset: number, topPadding?: number, itemSize?: number): number =>
  PhotoSelectionUtil.calculateCurrentIndex({ x, y: y + scrollOffset }, topPadding, itemSize);
