type Fields = Record<string, unknown>;

/**
 * One version of the stored format. The builders of old documents spread these parts into their records, so that each
 * line says when documents held a field:
 *
 *     { id, ...era.until(14, { metricDimensions }), ...era.since(14, { edgeDimensions }) }
 */
export class Era {
  constructor(readonly version: number) {}

  /** Fields that documents hold from this version on. */
  since(version: number, fields: Fields): Fields {
    return this.version >= version ? fields : {};
  }

  /** Fields that documents below this version held. */
  until(version: number, fields: Fields): Fields {
    return this.version < version ? fields : {};
  }

  /** Fields that came with the first version and were gone, or had another form, from the second on. */
  between(first: number, second: number, fields: Fields): Fields {
    return this.version >= first && this.version < second ? fields : {};
  }
}
