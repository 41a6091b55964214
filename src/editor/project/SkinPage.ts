import type { SkinPageData } from '@/engine/model/project/SkinPageData';
import { SkinLayer } from './SkinLayer';

/** What is drawn around one slide to show it as the finished thing. */
export class SkinPage {
  readonly layers: readonly SkinLayer[];

  constructor(
    private readonly originalJson: SkinPageData,
    layers?: readonly SkinLayer[],
  ) {
    this.layers = layers ?? originalJson.layers.map((layer) => new SkinLayer(layer));
  }

  get backgroundLayers(): readonly SkinLayer[] {
    return this.layers.filter(({ position }) => position < 0);
  }

  /** The same page without what lies in front of the slide. */
  withBackgroundOnly(): SkinPage {
    return new SkinPage(this.originalJson, this.backgroundLayers);
  }

  toServerJSON(): SkinPageData {
    return this.originalJson;
  }
}
