/** The testers' capture of proposition pictures. It captures nothing yet. */
export class ThumbnailGeneration {
  constructor(readonly rootStore: object) {}
}
