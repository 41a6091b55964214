/*
 * Reads a skin's background colour, empty if there is none, and wraps its pages; saving returns
 * the data it was built from.
 */
import type { SkinData } from '@/engine/model/project/SkinData';
import { SkinPage } from './SkinPage';

/** What is drawn around the slides of a product. */
export class Skin {
  readonly defaultBgColor: string;
  readonly pages: readonly SkinPage[];

  constructor(private readonly originalJson: SkinData) {
    this.defaultBgColor = originalJson.defaultBgColor || '';
    this.pages = originalJson.pages.map((page) => new SkinPage(page));
  }

  toServerJSON(): SkinData {
    return this.originalJson;
  }
}
