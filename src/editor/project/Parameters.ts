/*
 * Turns the document of one attribute combination into models, and answers which format, theme and
 * skin page a slide gets. The answer depends on the type of product and the slide's index: in a
 * photobook, slide 0 is the cover and the later ones belong to the block. The numbers of copies
 * are the state that changes here. They live in an observable map, which the quantity methods
 * update and `toServerJSON` writes back to the document.
 */
import { action, makeObservable, observableShallow } from 'mobx';
import { BindArray } from '@/engine/base/BindArray';
import { ProductType } from '@/engine/constants/ProductType';
import type { ProjectParamsData } from '@/engine/model/project/ProjectParamsData';
import { SlideCopyData } from '@/engine/model/project/SlideCopyData';
import { CalendarContent } from './CalendarContent';
import { PagesSettings } from './PagesSettings';
import { Skin } from './Skin';
import type { SkinPage } from './SkinPage';
import { Theme } from './Theme';
import { Workspace } from './Workspace';

/** One combination of attribute values with what it selects, and the slides that are ordered with it. */
export class Parameters {
  /** Attribute id to value id: the document's own record. */
  readonly attributeValues: Readonly<Record<string, string>>;
  /**
   * This and the models below are null where the document has none.
   */
  readonly pagesSettings: PagesSettings | null;
  /** Photobooks have a cover and a block, all other products the plain ones. */
  readonly workspace: Workspace | null;
  readonly coverWorkspace: Workspace | null;
  readonly blockWorkspace: Workspace | null;
  readonly skin: Skin | null;
  readonly coverSkin: Skin | null;
  readonly blockSkin: Skin | null;
  readonly theme: Theme | null;
  readonly coverTheme: Theme | null;
  readonly blockTheme: Theme | null;
  readonly calendarContent: CalendarContent | null;
  /** Slide id to number of copies. */
  slideRefs: Map<string, number>;

  constructor(private readonly originalJson: ProjectParamsData) {
    this.attributeValues = originalJson.attributeValues;
    this.pagesSettings = read(PagesSettings, originalJson.pagesSettings);
    this.workspace = read(Workspace, originalJson.workspace);
    this.coverWorkspace = read(Workspace, originalJson.coverWorkspace);
    this.blockWorkspace = read(Workspace, originalJson.blockWorkspace);
    this.skin = read(Skin, originalJson.skin);
    this.coverSkin = read(Skin, originalJson.coverSkin);
    this.blockSkin = read(Skin, originalJson.blockSkin);
    this.theme = read(Theme, originalJson.theme);
    this.coverTheme = read(Theme, originalJson.coverTheme);
    this.blockTheme = read(Theme, originalJson.blockTheme);
    this.calendarContent = read(CalendarContent, originalJson.calendarContent);
    // A document without a list gives an empty map. If a slide were listed twice, the later
    // quantity would count.
    this.slideRefs = new Map(originalJson.slideCopiesAF?.map(({ slideId, quantity }) => [slideId, quantity]));
    // Shallow observation is enough, as the values of the map are plain numbers. The methods that
    // change it are actions, so observers react once they are done.
    makeObservable(this, {
      slideRefs: observableShallow,
      increaseSlideRefQuantity: action,
      decreaseSlideRefQuantity: action,
    });
  }

  getWorkspaceBySlideIndex(slideIndex: number, productType: ProductType): Workspace | null {
    const { workspace, coverWorkspace, blockWorkspace } = this;
    // Has to come before `pickPart`, which returns null for prints.
    if (productType === ProductType.PRINTS) return workspace;
    return pickPart(slideIndex, productType, workspace, coverWorkspace, blockWorkspace);
  }

  /** Prints have none. */
  getThemeBySlideIndex(slideIndex: number, productType: ProductType): Theme | null {
    return pickPart(slideIndex, productType, this.theme, this.coverTheme, this.blockTheme);
  }

  /**
   * Tells whether slides may go on past the pages of the format. For a photobook the block
   * decides, and the setting of the cover is not asked. Without a format the answer is no.
   */
  getIsAllowedMoreSlidesThanWorkspacePages(productType: ProductType): boolean {
    if (productType === ProductType.PRINTS) return true;
    const workspace = productType === ProductType.PHOTOBOOK ? this.blockWorkspace : this.workspace;
    return workspace?.allowMoreSlidesThanPages ?? false;
  }

  getAssociatedSkinPage(slideIndex: number | null | undefined, productType: ProductType): SkinPage | null {
    const { skin, coverSkin, blockSkin } = this;
    // Compares with null and undefined rather than testing for a falsy value, since 0 is the index
    // of the first slide.
    if (slideIndex === null || slideIndex === undefined || !(skin || coverSkin || blockSkin)) return null;
    switch (productType) {
      case ProductType.PHOTOBOOK:
        // Unlike formats and themes, a missing skin is not replaced by that of the other part.
        return (slideIndex === 0 ? coverSkin : blockSkin)?.pages[0] ?? null;
      case ProductType.CALENDAR:
        // Every slide of a calendar shares the first page of the skin.
        return skin?.pages[0] ?? null;
      case ProductType.CANVAS:
      case ProductType.SIMPLE_PRODUCT:
        return skin ? this.pickSkinPage(skin, slideIndex, productType) : null;
      case ProductType.PRINTS:
      case ProductType.CUSTOMER_RESOURCE_PRODUCT:
        return null;
      default:
        // A type of product that is new has to be given a case above, or it ends here as soon as
        // the project has a skin.
        throw new Error(
          `Product type: ${String(productType)} does not define which skin should be returned for specified slide`,
        );
    }
  }

  increaseSlideRefQuantity(slideId: string): void {
    // A slide that is not in the map counts as 0, so the first call enters it with one copy.
    this.slideRefs.set(slideId, this.getSlideRefQuantity(slideId) + 1);
  }

  /** A slide keeps at least one copy. */
  decreaseSlideRefQuantity(slideId: string): void {
    // 3 becomes 2, but 1 stays 1. A slide that is not in the map is not entered by this.
    const quantity = this.getSlideRefQuantity(slideId);
    if (quantity > 1) this.slideRefs.set(slideId, quantity - 1);
  }

  getSlideRefQuantity(slideId: string): number {
    return this.slideRefs.get(slideId) ?? 0;
  }

  toServerJSON(): ProjectParamsData {
    // Updates the document that the constructor was given and returns that same object. Only the
    // formats and the copies are written; skins, themes, page settings and calendar texts stay as
    // they are in it.
    const { originalJson, slideRefs } = this;
    originalJson.workspace = this.workspace?.toServerJSON() ?? null;
    originalJson.coverWorkspace = this.coverWorkspace?.toServerJSON() ?? null;
    originalJson.blockWorkspace = this.blockWorkspace?.toServerJSON() ?? null;
    // Whole: a slide that has moved to another combination would otherwise be ordered with this one too.
    originalJson.slideCopies = Object.fromEntries(slideRefs);
    // The same quantities again, as a list of records. The constructor reads this form, so the two
    // have to be written together.
    originalJson.slideCopiesAF = new BindArray(
      Array.from(slideRefs, ([slideId, quantity]) => new SlideCopyData(slideId, quantity)),
    );
    return originalJson;
  }

  /**
   * Picks by index for products whose skin may have several pages. With two pages, slide 1 gets
   * the second. Slide 5 gets the background of the first if the skin has a default colour, and
   * otherwise nothing.
   */
  private pickSkinPage({ pages, defaultBgColor }: Skin, slideIndex: number, productType: ProductType): SkinPage | null {
    const [firstPage] = pages;
    if (!firstPage) return null;
    // Comes before the lookup by index, so here even slide 1 gets the first page where the skin
    // has a second.
    if (this.getIsAllowedMoreSlidesThanWorkspacePages(productType)) return firstPage;
    return pages[slideIndex] ?? (defaultBgColor ? firstPage.withBackgroundOnly() : null);
  }
}

/**
 * Makes a model of a part of the document, or passes on that there is none, so that the model
 * classes needn't deal with null.
 */
const read = <Document, Model>(
  ModelClass: new (document: Document) => Model,
  document: Document | null,
): Model | null => (document ? new ModelClass(document) : null);

/**
 * Shared by formats and themes, so that both follow the same rule. Products without a case, such
 * as prints, get null.
 */
function pickPart<Part>(
  slideIndex: number,
  productType: ProductType,
  part: Part | null,
  coverPart: Part | null,
  blockPart: Part | null,
): Part | null {
  switch (productType) {
    case ProductType.PHOTOBOOK:
      // Each part stands in for the other: a book with only a block format uses it for slide 0
      // too, and one with only a cover format uses that for slide 1.
      return slideIndex === 0 ? (coverPart ?? blockPart) : (blockPart ?? coverPart);
    case ProductType.CALENDAR:
    case ProductType.SIMPLE_PRODUCT:
    case ProductType.CANVAS:
      return part;
    default:
      return null;
  }
}
