/** How much each fault of a layout counts. */
export class LayoutErrorCalculatorWeights {
  weightForRatioFit = 3;
  weightForRepeatedLayout = 1;
  weightForAreaCoverage = 0;
  weightForPhotosOrder = 0.2;
  weightForComponentsSize = 1;
  weightForDpiWarning = 1;

  constructor(weights: Partial<LayoutErrorCalculatorWeights> = {}) {
    Object.assign(this, weights);
  }
}
