/** How much each reason against a theme page counts. */
export class ThemePageErrorCalculatorWeights {
  readonly weightForRepeatedTheme = 1;
  readonly weightForThemeSequence = 0.5;
  readonly weightForRejectedPhotosCount = 1;
  readonly weightForFixedWorkspace = 1;
  readonly weightForPhotosScoring = 1;
  readonly weightForRatioAndCrop = 1;
}
