/*
 * Turns a sample product into an open editor filled with photos, texts and calendar events.
 * Openings go through a module-wide queue. Each then builds a separate EditorStore, whose photo
 * and project stores are stubs, loads the configuration, creates the project, applies an optional
 * design and fills the content. That order matters, because filling works on the slots and texts
 * that the earlier steps have left.
 */
import { runInAction } from 'mobx';
import { Rect } from '@/common/Rect';
import { EditorType } from '@/common/EditorType';
import type { Variant } from '@/common/offer/Variant';
import { CalendarEventMarkerType } from '@/editor/kinds/CalendarEventMarkerType';
import type { DevicePhoto } from '@/editor/kinds/DevicePhoto';
import { ProjectSource } from '@/editor/kinds/ProjectSource';
import type { Slide } from '@/editor/presentation/Slide';
import { EditorStore } from '@/editor/store/EditorStore';
import type { RootStore } from '@/stores/RootStore';
import { drawEveryComponent, slotIds } from './everyComponent';
import type { SampleProduct } from './sampleProducts';
import { shopPictures } from './shopPictures';

const markers = Object.values(CalendarEventMarkerType);
/**
 * Used only when the device has no synced photos. The shop has eight pictures, so each comes three
 * times, under different ids.
 */
const pictureCount = 24;
const words = ['Summer at the lake', 'One long afternoon', 'Where the road ended', 'Home again'];

interface SampleOptions {
  /** In place of the device's. */
  readonly photos?: ReadonlyMap<string, DevicePhoto>;
  /** Changes the new project before photos come into it. */
  readonly design?: (editorStore: EditorStore) => void;
}

/**
 * The tail of the queue, shared by all callers. It starts out resolved, so the first product
 * needn't wait.
 */
let lastOpening: Promise<unknown> = Promise.resolve();

/** One after the other: the engine keeps settings of the product that is being opened. */
export function openSampleProduct(
  product: SampleProduct,
  stores: RootStore,
  options: SampleOptions = {},
): Promise<EditorStore> {
  const opening = lastOpening.then(() => open(product, stores, options));
  // Only the queue forgets a failure; the caller still gets it through `opening`. Without the
  // `catch`, one product that fails would make all later ones fail too.
  lastOpening = opening.catch(() => undefined);
  return opening;
}

/**
 * A new project of the local back end in an editor of its own, since the app's holds only one. Its slots are filled with
 * the device's photos, one after the other.
 */
async function open(
  product: SampleProduct,
  stores: RootStore,
  { photos = findPhotos(stores), design = product.hasEveryComponent ? drawEveryComponent : undefined }: SampleOptions,
): Promise<EditorStore> {
  // An empty selection that ignores changes, so that opening a sample doesn't touch the photos
  // selected in the app.
  const selection = {
    selectedPhotoIds: [],
    accepts: () => true,
    addPhotoToSelection: () => undefined,
    unselectPhoto: () => undefined,
    dispose: () => undefined,
    getPhotosLimit: () => ({ min: 0, max: 0 }),
    getNumberOfPhotosUsedInPresentation: () => 0,
  };
  const editorStore = new EditorStore({
    services: stores.services,
    // The open project of the app keeps its engine as it is.
    isBackgroundRun: true,
    appVersionStore: { setup: () => undefined },
    dependencies: {
      ...stores.editorStore.dependencies,
      getSessionId: async () => '',
      photoStore: {
        sync: { syncedPhotos: photos },
        selection,
        setupPhotoLimitationsGetter: () => undefined,
        createVirtualAlbum: () => undefined,
      },
      myProjectsStore: {
        // These do nothing, so a sample isn't stored by way of them among the user's own projects.
        storeProjectLocally: () => undefined,
        keepOpenProject: () => Promise.resolve(undefined),
        noteOpenSuggestion: () => undefined,
        localProjectsMeta: [],
        keepRenumberedProject: () => Promise.resolve(),
        getLocalProjectSegments: () => null,
        removeLocalProject: () => undefined,
        removeProjectsAddedToCart: () => undefined,
      },
    },
  });
  // The cast hides from the compiler which fields of Variant are absent. If opening comes to need
  // another one, it has to be added here, or it will be undefined at run time.
  const variant = { ...product, editorProductGroup: product.productGroup, virtualProductHash: '' };
  await editorStore.fetchConfigurationOptionsForNewProject(variant as unknown as Variant, EditorType.YOL);
  // The theme is chosen after the configuration has loaded, which tells whether the product has
  // such an attribute, and before the project is created from the selection.
  if (editorStore.productFamily?.getAttributesByIds(['theme']).length) {
    editorStore.attributes.setSelectedValueForProject('theme', { id: product.theme });
  }
  const isOpen = await editorStore.createNewProject(EditorType.YOL, true, ProjectSource.STANDARD);
  if (!isOpen) throw new Error(`${product.name} could not be opened`);
  // Runs before `fill`, so that the slots it draws get photos as well and the two special ids are
  // found.
  design?.(editorStore);
  fill(editorStore, Array.from(photos.keys()));
  editorStore.bridge.clearEditorData();
  return editorStore;
}

const findPhotos = ({ photoStore: { sync } }: RootStore): ReadonlyMap<string, DevicePhoto> =>
  sync.syncedPhotos.size ? sync.syncedPhotos : shopPictures(pictureCount);

/**
 * Does nothing without a presentation or photos, so the division by the number of photos below
 * never has zero. The single action lets observers react once, when everything is in place.
 */
function fill({ presentation, projectPhotos }: EditorStore, photoIds: readonly string[]): void {
  if (!presentation || photoIds.length === 0) return;
  runInAction(() => {
    // A product without image slots, such as one for prints, gets slides made from up to three
    // photos. The slots are read again below, after these slides have been set.
    const prints: readonly Slide[] = presentation.imageSlots.length
      ? []
      : photoIds.slice(0, 3).map((photoId) => presentation.createSlideFromPhoto(photoId));
    if (prints.length) presentation.slides = prints;
    presentation.imageSlots.forEach((slot, index) => {
      // Starts over when the photos run out: with 24 of them, the slot at index 24 gets the first
      // one again.
      const photoId = photoIds[index % photoIds.length]!;
      projectPhotos.add(photoId);
      // Theme photos stay.
      if (!slot.source && slot.id !== slotIds.empty) slot.updateSource(photoId);
      // Comes after the source, so that the tiny crop applies to the photo just put in.
      if (slot.id === slotIds.blurred) slot.updateImageRect(Rect.create({ x: 0.4, y: 0.4, width: 0.03, height: 0.04 }));
    });
    const texts = presentation.slides.flatMap((slide) => slide.texts);
    // The index runs on across slides, so the texts at 2, 5, 8 and so on are the ones skipped.
    // Those that already have a value keep it.
    texts.forEach((text, index) => {
      // Every third one shows what an empty text looks like.
      if (!text.value && index % 3 !== 2) text.applyText(words[index % words.length]!);
    });
    presentation.slides.forEach(addEvent);
  });

  function addEvent(_slide: Slide, index: number): void {
    const type = markers[index % markers.length]!;
    // Months count from 1 here, unlike in a JavaScript Date. Slide 0 gets January 2027, slide 11
    // December 2027 and slide 12 January 2028.
    const [year, month] = [2027 + Math.floor(index / 12), (index % 12) + 1];
    presentation?.addCalendarEvent({ text: type, type, year, month, day: 11, decoratorColor: '#E8A33D' });
  }
}
