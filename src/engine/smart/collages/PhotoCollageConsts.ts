/**
 * Default score and error weight given to converted collages, and a default maximum count.
 */
export class PhotoCollageConsts {
  static readonly defaultMaxNumberOfGeneratedCollages = 10;
  static readonly defaultPhotoCollageGeneratorErrorWeight = 1;
  static readonly defaultPhotoCollageLayoutScore = 0;
}
