/** How components that shall keep their proportions are treated when a page changes its own. */
export class AutoScaleConfig {
  /** Leaves them flagged, so that the next change keeps their proportions, too. */
  leaveOnFurtherAttemptsToScaleToOldComponentRatio = false;

  constructor(public executeScalingToOldComponentRatio: boolean) {}
}
