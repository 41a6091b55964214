export interface DescriptionComponentsJson {
  readonly customText?: string | null;
  readonly themeName?: string | null;
  readonly pages?: number | string | null;
  readonly paperTypeName?: string | null;
  readonly paperType?: string | null;
}

/** What distinguishes an order from others of the same product. All of it may be missing. */
export class DescriptionComponents {
  readonly customText: DescriptionComponentsJson['customText'];
  readonly themeName: DescriptionComponentsJson['themeName'];
  readonly pages: DescriptionComponentsJson['pages'];
  /** For people; `paperType` is the shop's own word. */
  readonly paperTypeName: DescriptionComponentsJson['paperTypeName'];
  readonly paperType: DescriptionComponentsJson['paperType'];

  constructor(json: DescriptionComponentsJson | null | undefined) {
    this.customText = json?.customText;
    this.themeName = json?.themeName;
    this.pages = json?.pages;
    this.paperTypeName = json?.paperTypeName;
    this.paperType = json?.paperType;
  }

  toServerJSON(): DescriptionComponentsJson {
    const { customText, themeName, pages, paperType } = this;
    return { customText, themeName, pages, paperType };
  }
}
