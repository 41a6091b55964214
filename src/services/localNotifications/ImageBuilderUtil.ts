import { imageManipulation, type PixelSize, type PlacedPicture } from '@/platform/imageManipulation';

/** One photo of a composed picture. Position and size are fractions of the picture. */
export interface ImageLayer {
  readonly uri: string;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  /** In degrees. */
  readonly rotation?: number;
}

const blankSheetSize: PixelSize = { width: 500, height: 500 };

export const ImageBuilderUtil = {
  /** Lays photos over the picture at `baseUri`, or over a white sheet. Resolves to the new picture's address. */
  async compose(layers: readonly ImageLayer[], baseUri?: string | null): Promise<string> {
    const size = baseUri ? await imageManipulation.getSize(baseUri) : blankSheetSize;
    const base = baseUri
      ? await imageManipulation.resize(baseUri, { width: Math.round(size.width), height: Math.round(size.height) })
      : await ImageBuilderUtil.createBlankSheet(size);
    return imageManipulation.overlay(base, await ImageBuilderUtil.prepareLayers(size, layers));
  },

  async prepareLayers(base: PixelSize, layers: readonly ImageLayer[]): Promise<PlacedPicture[]> {
    const prepared: PlacedPicture[] = [];
    for (const layer of layers) {
      const size = { width: Math.round(base.width * layer.width), height: Math.round(base.height * layer.height) };
      const uri = await imageManipulation.resize(await ImageBuilderUtil.rotateImage(layer.uri, layer.rotation), size);
      prepared.push({ uri, position: { x: Math.round(base.width * layer.x), y: Math.round(base.height * layer.y) } });
    }
    return prepared;
  },

  rotateImage: (uri: string, degrees?: number): Promise<string> =>
    degrees ? imageManipulation.rotate(uri, degrees) : Promise.resolve(uri),

  createBlankSheet: (size: PixelSize): Promise<string> => imageManipulation.createWhiteSheet(size),
};
