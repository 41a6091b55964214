import type { PointLike, SizeLike } from '@/engine/base/geometryTypes';
import { PointUtil } from '@/engine/base/PointUtil';
import { RectUtil } from '@/engine/base/RectUtil';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { CompData } from '@/engine/model/document/CompData';

const DECORATION_TYPES = new Set<SlideCompType>([
  SlideCompType.CLIPART,
  SlideCompType.ELLIPSE,
  SlideCompType.ROUNDED_RECT,
]);

/** A decoration is looked at in this many rows and columns of spots. */
const SPOTS_A_SIDE = 12;

export const isDecoration = ({ type }: CompData): boolean => DECORATION_TYPES.has(type);

/**
 * The decorations of a theme's slide that lie below the photo that they overlap most. A card does, also where it reaches
 * over its photo's neighbours; a sticker doesn't, even if another photo covers a bit of it. What overlaps no photo is
 * compared with `photoForOthers`; without that, it lies behind.
 */
export function findDecorationsBehindPhotos(
  components: readonly CompData[],
  page: SizeLike,
  photoForOthers: CompData | undefined,
): CompData[] {
  const photos = components.filter(({ type }) => type === SlideCompType.CONTENT_IMAGE);
  return components.filter((component, place) => {
    if (!isDecoration(component)) return false;
    const photo = findPhotoOverlappedMost(component, photos, page) ?? photoForOthers;
    return !photo || place < components.indexOf(photo);
  });
}

/** Only the topmost photo of a spot counts, so that a card on a large photo belongs to the small one that it holds. */
function findPhotoOverlappedMost(
  decoration: CompData,
  photos: readonly CompData[],
  page: SizeLike,
): CompData | undefined {
  const spotsOf = new Map<CompData, number>();
  for (const spot of getSpots(decoration, page)) {
    const photo = photos.findLast((candidate) => covers(candidate, spot, page));
    if (photo) spotsOf.set(photo, (spotsOf.get(photo) ?? 0) + 1);
  }
  const most = Math.max(...spotsOf.values());
  return photos.findLast((photo) => spotsOf.get(photo) === most);
}

/** In millimetres: fractions of a page that isn't square would bend the angles. */
function getSpots(component: CompData, page: SizeLike): PointLike[] {
  const { x, y, width, height } = RectUtil.$scale(component, page);
  const angle = UnitsUtil.angle2rad(component.rotation);
  const steps = Array.from({ length: SPOTS_A_SIDE }, (_, step) => (step + 0.5) / SPOTS_A_SIDE);
  return steps.flatMap((down) =>
    steps.map((across) => PointUtil.rotate({ x: x + across * width, y: y + down * height }, { x, y }, angle)),
  );
}

function covers(component: CompData, spot: PointLike, page: SizeLike): boolean {
  const { x, y, width, height } = RectUtil.$scale(component, page);
  const upright = PointUtil.rotate(spot, { x, y }, -UnitsUtil.angle2rad(component.rotation));
  return upright.x >= x && upright.x <= x + width && upright.y >= y && upright.y <= y + height;
}
