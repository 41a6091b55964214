import type { DevicePhoto } from '@/editor/kinds/DevicePhoto';

const landscape = { width: 960, height: 720 };
const files = {
  'classic-1': landscape,
  'card-2': landscape,
  'prints-1': landscape,
  'tile-accordion-en': { width: 420, height: 522 },
  'mug-1': landscape,
  'detail-parcel': landscape,
  'quick-1': landscape,
  'poster-2': landscape,
};

/** Pictures of the local back end's shop, which stand in for photos where the device has none. */
export function shopPictures(count: number): ReadonlyMap<string, DevicePhoto> {
  const pictures = Object.entries(files);
  return new Map(
    Array.from({ length: count }, (_, index): [string, DevicePhoto] => {
      const [name, { width, height }] = pictures[index % pictures.length]!;
      const id = `${name}-${index}`;
      const photo: DevicePhoto = {
        id,
        // Each is a picture of its own to the browser.
        uri: `/pictures/${name}.webp?${index}`,
        filename: `${name}.webp`,
        // As if a camera had taken them.
        width: width * 4,
        height: height * 4,
        ratio: width / height,
        creationTime: 0,
        importantBoundingBoxes: [],
        toServerJson: () => ({ id }),
      };
      return [id, photo];
    }),
  );
}
