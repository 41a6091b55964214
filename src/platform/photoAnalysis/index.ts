import { createImageAnalysis, createPhotosModule } from './createAnalysis';
import { decodeThumbnail } from './decodeThumbnail';
import { findFaces } from './faces/findFaces';

export { prepareToFindFaces } from './faces/findFaces';
export type { AnalysisInput, AnalysisResult, ImageAnalysis, PhotosModule } from './types';

export const imageAnalysis = createImageAnalysis(decodeThumbnail);
export const photosModule = createPhotosModule(decodeThumbnail, findFaces);
