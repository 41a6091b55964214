import type { FindFaces, PrepareToFindFaces } from './types';

/** Phones have no finder: what stands out of a photo has to do. */
export const findFaces: FindFaces = async () => [];

export const prepareToFindFaces: PrepareToFindFaces = async () => undefined;
