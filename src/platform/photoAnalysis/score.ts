import type { Measures } from './measure';
import type { AnalysisResult } from './types';

/** Anything at or below counts as not analysed. */
export const unreadableScore = 0.1;
const lowestScore = 0.16;

const clamp = (value: number): number => Math.min(1, Math.max(0, value));

/**
 * A page or a screenshot: one bright, even ground, with letters or lines that are too fine to look dark. In doubt it
 * is a photo, since what counts as a page is left out of products.
 */
export const isUtility = ({ ground, groundBrightness, edges, colorfulness, dark }: Measures): boolean =>
  ground > 0.45 && groundBrightness > 0.85 && edges > 0.04 && colorfulness < 0.35 && dark < 0.12;

/**
 * How well a photo came out, by what can be measured: in focus, well lit, rich in contrast and colour. Known photos keep
 * their marks until `PHOTO_ANALYSIS_ALGORITHM_VERSION` in `stores/photo/Photo.ts` rises: raise it with every change here.
 */
export function scoreOf(measures: Measures): number {
  const { sharpness, brightness, contrast, colorfulness, clipped } = measures;
  const exposure = clamp(1 - Math.abs(brightness - 0.48) / 0.42) * (1 - clamp(clipped * 1.5));
  const quality = sharpness * 0.4 + exposure * 0.25 + clamp(contrast / 0.24) * 0.2 + colorfulness * 0.15;
  // Contrast and colour are worth little where nothing is sharp or lit.
  const worst = Math.min(1, 0.35 + sharpness, 0.35 + exposure);
  return lowestScore + (1 - lowestScore) * clamp(quality * worst * (isUtility(measures) ? 0.3 : 1));
}

export function classify(measures: Measures): AnalysisResult['classification'] {
  const labels = [
    { label: 'document', confidence: isUtility(measures) ? 0.9 : 0 },
    { label: 'night', confidence: clamp(1 - measures.brightness / 0.2) },
    { label: 'greenery', confidence: measures.green },
    { label: 'sky or water', confidence: measures.blue },
    { label: 'warm light', confidence: measures.warm },
  ];
  return labels.filter(({ confidence }) => confidence > 0.2).sort((a, b) => b.confidence - a.confidence);
}
