export interface Device {
  /** False in an emulator. */
  readonly isRealDevice: boolean;
  /** The operating system's version; on Android the API level. */
  readonly osVersion: string;
  readonly appVersion: string;
  readonly buildNumber: string;
  /** Upper-case region codes of the preferred languages, best first; a language may come without one. */
  getPreferredRegions(): (string | null)[];
}
