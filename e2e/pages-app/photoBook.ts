/*
 * Fills the open project with a grid of photo slots, and draws pictures to serve as photos of the
 * device. The two functions share no state: one rewrites the slides of the project, the other
 * returns its photos in a map by id.
 */
import type { DevicePhoto } from '@/editor/kinds/DevicePhoto';
import type { EditorStore } from '@/editor/store/EditorStore';
import { BindArray } from '@/engine/base/BindArray';
import { ContentImageData } from '@/engine/model/document/ContentImageData';

const photosPerSpread = 10;
const columns = 5;

/** Ten photos on each slide of the open project. */
export function layOutPhotos({ presentation }: EditorStore): void {
  if (!presentation) return;
  const document = presentation.toServerJSON();
  for (const slide of document.slides) {
    // Five columns in two rows: index 7 is column 2 of row 1, at x 0.02 + 0.39 = 0.41 and y 0.04 +
    // 0.48 = 0.52. The last slot ends at 0.98 and 0.96, still inside the slide.
    const slots = Array.from({ length: photosPerSpread }, (_, index) =>
      Object.assign(new ContentImageData(), {
        x: 0.02 + (index % columns) * 0.195,
        y: 0.04 + Math.floor(index / columns) * 0.48,
        width: 0.18,
        height: 0.44,
      }),
    );
    // Whatever stood on the slide before is replaced, not added to.
    slide.components = new BindArray(slots);
  }
  presentation.updateFromJSON(document);
}

const [width, height] = [341, 256];

/** As small as the device's library gives them to a list, and each different. */
export async function drawPhotos(count: number): Promise<ReadonlyMap<string, DevicePhoto>> {
  const canvas = new OffscreenCanvas(width, height);
  const context = canvas.getContext('2d')!;
  const photos = new Map<string, DevicePhoto>();
  for (let index = 0; index < count; index += 1) {
    const id = `photo-${index}`;
    const sky = context.createLinearGradient(0, 0, width, height);
    sky.addColorStop(0, `hsl(${index * 7} 60% 70%)`);
    sky.addColorStop(1, `hsl(${index * 7 + 90} 50% 40%)`);
    context.fillStyle = sky;
    // One canvas serves all photos, and this opaque fill wipes out the one before.
    context.fillRect(0, 0, width, height);
    for (let stroke = 0; stroke < 400; stroke += 1) {
      context.fillStyle = `hsl(${(stroke * 37) % 360} 50% 50% / 0.4)`;
      // The index moves the strokes down by one pixel from photo to photo.
      context.fillRect((stroke * 53) % width, (stroke * 97 + index) % height, 9, 5);
    }
    const uri = URL.createObjectURL(await canvas.convertToBlob({ type: 'image/jpeg' }));
    photos.set(id, {
      id,
      uri,
      filename: `${id}.jpg`,
      width: 4000,
      height: 3000,
      ratio: 4 / 3,
      creationTime: 0,
      importantBoundingBoxes: [],
      toServerJson: () => ({ id }),
    });
  }
  return photos;
}
