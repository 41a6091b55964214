import { photoLibrary, photoUriOf } from '@/platform/photoLibrary';
import { rankRegions } from './faces/rankRegions';
import type { FindFaces } from './faces/types';
import { featureHashOf } from './featureHash';
import { findBoxes } from './findBoxes';
import { measure } from './measure';
import { classify, isUtility, scoreOf, unreadableScore } from './score';
import type { AnalysisInput, AnalysisResult, DecodeThumbnail, ImageAnalysis, PhotosModule } from './types';

/** Pixels along the longer side. What is measured here doesn't get better with more. */
const analysedSize = 128;

export function createImageAnalysis(decodeThumbnail: DecodeThumbnail): ImageAnalysis {
  async function analyzeOne({ uri, orientation }: AnalysisInput): Promise<AnalysisResult> {
    try {
      const pixels = await decodeThumbnail(uri, analysedSize);
      const measures = measure(pixels);
      return {
        uri,
        score: scoreOf(measures),
        isUtility: isUtility(measures),
        classification: classify(measures),
        exif: orientation,
        featureHash: featureHashOf(pixels),
        debug1: `sharpness ${measures.sharpness.toFixed(2)}, brightness ${measures.brightness.toFixed(2)}`,
        debug2: `contrast ${measures.contrast.toFixed(2)}, colour ${measures.colorfulness.toFixed(2)}`,
      };
    } catch (error) {
      // One damaged photo must not keep the others from being analysed.
      const nothing = { isUtility: false, classification: [], featureHash: '' };
      return { uri, score: unreadableScore, ...nothing, exif: orientation, debug1: String(error) };
    }
  }

  return {
    async analyze(photos) {
      const results: AnalysisResult[] = [];
      for (const photo of photos) results.push(await analyzeOne(photo));
      return results;
    },
  };
}

export const createPhotosModule = (decodeThumbnail: DecodeThumbnail, findFaces: FindFaces): PhotosModule => ({
  async findImportantBoundingBoxesInPhoto(photoId, orientation) {
    try {
      const known = orientation || (await photoLibrary.getPhotoDetails(photoId)).orientation || 0;
      const uri = photoUriOf(photoId);
      const [pixels, faces] = await Promise.all([decodeThumbnail(uri, analysedSize), findFaces(uri).catch(() => [])]);
      return { boundingBoxes: rankRegions(faces, findBoxes(pixels)), orientation: known };
    } catch {
      return { boundingBoxes: [], orientation };
    }
  },
});
