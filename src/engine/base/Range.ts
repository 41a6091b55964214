/** A range of numbers, both ends included. */
export class Range {
  constructor(
    public from = 0,
    public to = 0,
  ) {}

  clone(): Range {
    return new Range(this.from, this.to);
  }

  toString(): string {
    return `${this.from}..${this.to}`;
  }
}
