import { PixelRatio } from 'react-native';

/** Photos are asked for in these sizes only, so that the same picture serves lists and neighbouring widths. In pixels. */
const steps = [256, 512, 1024] as const;
/** Finer screens show more than the eye sees of small photos. */
const finestScreen = 2;
/** How much a picture may be enlarged before the next size is worth its memory. */
const tolerance = 1.25;

/** The size of picture for a photo whose shorter side has that many points. */
export function getPictureWidth(shorterSide: number): number {
  const pixels = shorterSide * Math.min(PixelRatio.get(), finestScreen);
  return steps.find((step) => pixels <= step * tolerance) ?? steps.at(-1)!;
}
