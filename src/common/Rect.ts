export interface RectRecord {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** A rectangle that never changes, such as an important region of a photo in fractions of its width and height. */
export class Rect implements RectRecord {
  private constructor(
    readonly x: number,
    readonly y: number,
    readonly width: number,
    readonly height: number,
  ) {
    Object.freeze(this);
  }

  static create({ x, y, width, height }: RectRecord): Rect {
    return new Rect(x, y, width, height);
  }

  equals({ x, y, width, height }: RectRecord): boolean {
    return this.x === x && this.y === y && this.width === width && this.height === height;
  }

  with({ x, y, width, height }: { readonly [key in keyof RectRecord]?: number | null }): Rect {
    return new Rect(x ?? this.x, y ?? this.y, width ?? this.width, height ?? this.height);
  }

  toJSON(): RectRecord {
    return { x: this.x, y: this.y, width: this.width, height: this.height };
  }

  toString(): string {
    return `Rect(x: ${this.x}, y: ${this.y}, width: ${this.width}, height: ${this.height})`;
  }
}
