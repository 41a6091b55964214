/*
 * Runs the real Assets controller and the real ProjectPhotos against a fake editor store whose
 * bridge reports removed slots and then answers or fails. The helper open() builds that world and
 * hands out its spies, so a test can compare what happened to the slide, the photos, the log and
 * the toasts. The cases cover reading the catalogue, freeing photos, a project that changed on the
 * way, a failure, and the choice of page.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { PageSide } from '@/editor/kinds/PagePosition';
import { ProjectPhotos } from '@/editor/project/ProjectPhotos';
import { AssetsModel } from '@/engine/assets/AssetsModel';
import type { CompData } from '@/engine/model/document/CompData';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { LayoutAssetData } from '@/engine/model/document/LayoutAssetData';
import { FileData } from '@/engine/model/project/FileData';
import { installTexts } from '@/i18n/t';
import { toast } from '@/platform/toast';
import { Assets, type AssetsHost } from './Assets';

const messages: string[] = [];
// Toasts end up in this array instead of on a screen, so a test can count what the user would have
// been told.
toast.attachHost({ show: ({ text1 }) => messages.push(text1) });
beforeAll(() => installTexts('en', 'quillmere'));
// Emptied in place, because the toast host keeps pushing into this very array.
beforeEach(() => void (messages.length = 0));

/** The layout takes away the slots of two photos, of which the second is shown in another slot too. */
function open({ failure = undefined as Error | undefined, layoutType = 'singlePage' } = {}) {
  // The photos are added by id and get a uuid each. Slots refer to the uuid, while the
  // expectations below compare the ids from getIds().
  const projectPhotos = new ProjectPhotos({ sync: { syncedPhotos: new Map() } });
  const uuids = ['shown once', 'shown twice'].map((id) => projectPhotos.add(id));
  const parts: string[] = [];
  const logError = vi.fn<() => void>();
  const updateSlideFromJSON = vi.fn<() => void>();
  const editorStore = {
    services: { errorTracking: { logError } },
    productFamily: null,
    product: null,
    project: null,
    projectPhotos,
    presentation: {
      toServerJSON: () => ({}),
      updateSlideFromJSON,
      // The count as it stands once the layout is applied: 0 slots for the first photo, 1 for the
      // second. Only the first may be deleted.
      getNumberOfPhotosByUuid: (uuid: string) => (uuid === uuids[1] ? 1 : 0),
    },
    getEditorBridge: () => ({
      async setLayoutForSlide(
        readSegments: () => object,
        ...[, layoutJson, , , part, onRemoveComponent]: [
          string,
          string,
          string,
          string,
          string,
          (component: CompData) => void,
        ]
      ) {
        parts.push(`${part} ${layoutJson}`);
        for (const uuid of uuids) {
          // Both photos are reported as removed, including the one that another slot still shows.
          // A report alone must not decide that a photo goes.
          onRemoveComponent(Object.assign(new ContentImageData(), { fileData: new FileData(uuid, 'userMedia') }));
        }
        // An image component that was given no file. The controller has to pass over it, since
        // there is no photo id to collect.
        onRemoveComponent(new ContentImageData());
        // Thrown after the removals were reported, so the failing case shows that collected uuids
        // are not acted on by themselves.
        if (failure) throw failure;
        return readSegments();
      },
    }),
  };
  const catalogue = new AssetsModel();
  catalogue.layout.push(new LayoutAssetData());
  const assets = new Assets(catalogue, editorStore as unknown as AssetsHost);
  const presentationFragment = { toServerJSON: () => ({ components: [] }) };
  // The content is put in by hand, so that applying the layout has a fragment to send to the
  // bridge.
  Object.assign(assets.layouts[0]!, { id: 'grid', layoutType, presentationFragment });
  const apply = (page: PageSide) => assets.applyLayoutForSlide('slide', 'grid', 'tag', page, 'YOL');
  return { assets, editorStore, apply, projectPhotos, parts, logError, updateSlideFromJSON };
}

test('a layout that cannot be read costs none of the others', () => {
  const catalogue = new AssetsModel();
  // The empty downloadedJson is what this layout can't be built from; its neighbour has none and
  // is read normally.
  const damaged = Object.assign(new LayoutAssetData(), { id: 'damaged', downloadedJson: {} });
  catalogue.layout.push(damaged, Object.assign(new LayoutAssetData(), { id: 'whole' }));
  const { editorStore, logError } = open();
  const { layouts } = new Assets(catalogue, editorStore as unknown as AssetsHost);
  expect(layouts.map(({ id }) => id)).toEqual(['whole']);
  expect(logError).toHaveBeenCalledOnce();
});

test('a layout frees the photos that no slot shows any more', async () => {
  const { apply, projectPhotos, updateSlideFromJSON } = open();
  await apply('left');
  expect(projectPhotos.getIds()).toEqual(['shown twice']);
  expect([updateSlideFromJSON.mock.calls.length, messages]).toEqual([1, []]);
});

test('a layout that comes after the project was opened again changes nothing', async () => {
  const { editorStore, apply, projectPhotos, updateSlideFromJSON } = open();
  const applied = apply('left');
  // A copy with the same methods is still another object, and the controller compares identity.
  // The swap happens while the flow waits at its first yield, after it has taken hold of the old
  // presentation.
  editorStore.presentation = { ...editorStore.presentation };
  await applied;
  expect(projectPhotos.getIds()).toEqual(['shown once', 'shown twice']);
  expect(updateSlideFromJSON).not.toHaveBeenCalled();
});

test('a layout that fails leaves every slot its photo', async () => {
  const { assets, apply, projectPhotos, updateSlideFromJSON, logError } = open({ failure: new Error('too old') });
  await apply('left');
  expect(projectPhotos.getIds()).toEqual(['shown once', 'shown twice']);
  // No slide update, one logged error, one toast.
  expect([updateSlideFromJSON.mock.calls.length, logError.mock.calls.length, messages.length]).toEqual([0, 1, 1]);
  expect([assets.isApplyingLayout, assets.hasLayoutFailed]).toEqual([false, true]);
});

test('a layout goes to its page, one for the whole spread to both', async () => {
  const single = open();
  await single.apply('left');
  await single.apply('right');
  const spread = open({ layoutType: 'fullSpread' });
  await spread.apply('right');
  // What presentationFragment.toServerJSON() gives, as text. Left becomes primary and right
  // secondary, while a full spread goes to both although it was dropped on the right page.
  const content = '{"components":[]}';
  expect([...single.parts, ...spread.parts]).toEqual([`primary ${content}`, `secondary ${content}`, `both ${content}`]);
});
