interface PictureSize {
  readonly width?: number;
  readonly height?: number;
}

/** Nobody sees less, and copies of another size have rounded sides. */
const tolerance = 0.01;

/**
 * Whether a photo was cropped or turned since. What was marked out in fractions of it has another shape then. Sizes that
 * are not known tell nothing.
 */
export function isReshaped(before?: PictureSize | null, now?: PictureSize | null): boolean {
  const { width = 0, height = 0 } = before ?? {};
  const { width: newWidth = 0, height: newHeight = 0 } = now ?? {};
  if (Math.min(width, height, newWidth, newHeight) <= 0) return false;
  return Math.abs((width * newHeight) / (height * newWidth) - 1) > tolerance;
}
