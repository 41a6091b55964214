/**
 * Holds a town's name and region with a flag for being chosen; title is the bare name, and
 * setAsChosen only turns the flag on.
 */
interface CityValues {
  readonly name: string;
  readonly region: string;
  readonly regionName: string;
}

/** Of a pickup point. */
export class City {
  readonly name: string;
  readonly region: string;
  readonly regionName: string;

  constructor(
    { name, region, regionName }: CityValues,
    public isChosen: boolean,
  ) {
    this.name = name;
    this.region = region;
    this.regionName = regionName;
  }

  get title(): string {
    return this.name;
  }

  setAsChosen(): void {
    this.isChosen = true;
  }
}
