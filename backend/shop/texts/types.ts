type Named = { name: string; about: string };
type Product = {
  name: string;
  /** One line for the tiles of a list. */
  short: string;
  /** HTML for the product card. */
  about: string;
};
type Row = { label: string; sub: string; header: string; text: string };
type Headline = { title: string; line: string };

export type CategoryKey = 'photobook' | 'tabBook' | 'accordion' | 'calendar' | 'prints' | 'canvas' | 'cards' | 'gifts';
export type ProductKey =
  | 'classic'
  | 'linen'
  | 'quick'
  | 'accordion'
  | 'wallCalendar'
  | 'deskCalendar'
  | 'prints'
  | 'canvas'
  | 'poster'
  | 'yearbook'
  | 'planner'
  | 'yearSheet'
  | 'retro'
  | 'card'
  | 'mug';

/** Everything that the sample shop says, in one language. */
export interface ShopTexts {
  categories: Record<CategoryKey, Named>;
  products: Record<ProductKey, Product>;
  words: {
    format: string;
    pages: string;
    paper: string;
    cover: string;
    material: string;
    matte: string;
    silk: string;
    glossy: string;
    hard: string;
    linen: string;
    soft: string;
    cotton: string;
    ceramic: string;
    bestseller: string;
    novelty: string;
    chooseFormat: string;
    /** After a number range in a price list; may be empty. */
    pieces: string;
    from: string;
  };
  delivery: { title: string; express: Row; standard: Row };
  promise: { title: string; quality: Row; code: { label: string; sub: string } };
  campaign: Headline & { about: string };
  banners: { summer: Headline; calendar: Headline; prints: Headline; canvas: Headline };
  messages: { welcome: Headline; code: Headline; projects: Headline };
  /** By their English names; brands keep theirs. */
  payments: Record<string, string>;
}
