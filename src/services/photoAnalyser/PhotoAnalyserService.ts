/** Scores photos on the device. This build analyses none. */
export class PhotoAnalyserService {
  readonly isAvailable: boolean = false;
}
