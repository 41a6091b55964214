export class GenerateCollageStrategy {
  /** More photos can be laid out in more ways. */
  static getMaxNumberOfGeneratedCollages(photoCount: number): number {
    return photoCount >= 6 ? 10 : 4;
  }
}
