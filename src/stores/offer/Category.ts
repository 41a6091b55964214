/*
 * Turns the JSON of a category into its products and the tile that represents it. `Category`
 * builds a `GridItem` and one `OfferProduct` per product, so a single constructor call creates the
 * whole branch. The tile settles its column at once but works out its shape when asked.
 */
import { ImageSource, readImage } from '@/common/offer/ImageSource';
import { OfferProduct } from './OfferProduct';
import type { GridItemJson, CategoryJson } from './responseSchemas';

export const GridItemColumnName = { LEFT: 'L', RIGHT: 'R' } as const;
export type GridItemColumnName = (typeof GridItemColumnName)[keyof typeof GridItemColumnName];

export const GridItemSize = { S: 's', M: 'm', XL: 'xl' } as const;

/** Width divided by height. */
const aspectRatios = new Map<string, number>([
  [GridItemSize.S, 1],
  [GridItemSize.M, 0.805],
  [GridItemSize.XL, 0.6],
]);

/** How a category looks among the tiles of the home screen. */
export class GridItem {
  /** The place within its column. */
  readonly order: number;
  readonly size: string;
  readonly image: ImageSource;
  readonly column: GridItemColumnName;

  constructor({ order, size, image, column }: GridItemJson) {
    this.order = order;
    this.size = size;
    this.image = new ImageSource(image);
    // Whatever is not 'R' goes to the left, so a tile with an unknown column such as 'middle'
    // still has a place.
    this.column = column === GridItemColumnName.RIGHT ? column : GridItemColumnName.LEFT;
  }

  get aspectRatio(): number {
    // Unknown sizes are shown square. With size 'm', a tile 161 wide is 161 / 0.805 = 200 high.
    return aspectRatios.get(this.size) ?? 1;
  }
}

export class Category {
  readonly id: number;
  readonly name: string;
  readonly description: string;
  readonly themeColor: string;
  readonly image?: ImageSource;
  readonly gridItem: GridItem;
  readonly products: readonly OfferProduct[];

  constructor({ id, name, description, themeColor, image, gridItem, products }: CategoryJson) {
    this.id = id;
    this.name = name;
    this.description = description;
    this.themeColor = themeColor;
    this.image = readImage(image) ?? undefined;
    this.gridItem = new GridItem(gridItem);
    this.products = products.map((product) => new OfferProduct(product));
  }
}
