import { Parser } from 'htmlparser2';

interface HtmlElement {
  readonly tag: string;
  /** Its `style` attribute. */
  readonly css?: string;
  /** Where a press leads; only addresses that are safe to open. */
  readonly link?: string;
}

interface HtmlRun {
  text: string;
  /** The elements around the text, the outermost first. */
  readonly elements: readonly HtmlElement[];
}

export interface HtmlParagraph {
  readonly runs: HtmlRun[];
  /** "•" or a number. */
  readonly marker?: string;
  /** How many lists are around it. */
  readonly depth: number;
}

interface HtmlPromo {
  readonly promoCode: string;
}

interface HtmlPicture {
  readonly picture: string;
  /** In place of the picture, for those who don't see it. */
  readonly words: string;
}

type HtmlBlock = HtmlParagraph | HtmlPromo | HtmlPicture;

const names = (text: string): ReadonlySet<string> => new Set(text.split(' '));
const blockTags = names(
  'address article aside blockquote body center dd div dl dt footer h1 h2 h3 h4 h5 h6 header hr li main nav ol p pre promo section table td th tr ul',
);
/** What stands in them is no text to read. */
const silentTags = names('head iframe noscript object script style svg template textarea title');
const listTags = names('ul ol');
const promoTag = names('promo');
/** Keeps its white space. */
const preTag = names('pre');
/** Each piece of text names all elements around it: without an end, a few kilobytes of open tags fill the memory. */
const maxNesting = 100;
const safeLink = /^(https?|mailto|tel):/i;
const webAddress = /^https?:/i;

/**
 * Turns a short HTML text into paragraphs. Nothing comes through but text, the names of elements, safe links and the
 * addresses of pictures.
 */
export function readHtml(html: string): HtmlBlock[] {
  const reader = new HtmlReader();
  new Parser({
    onopentag: (tag, attributes) => reader.open(tag, attributes),
    ontext: (text) => reader.add(text),
    onclosetag: (tag) => reader.close(tag),
  }).end(html);
  reader.endParagraph();
  return reader.blocks;
}

class HtmlReader {
  readonly blocks: HtmlBlock[] = [];
  private readonly elements: HtmlElement[] = [];
  private paragraph: HtmlParagraph | undefined;
  /** Of the list item that has begun. */
  private marker: string | undefined;
  /** How many items each open list has had so far. */
  private readonly counts: number[] = [];
  private promoCode: string | undefined;
  /** The last run, as long as no element begins or ends behind it. */
  private run: HtmlRun | undefined;
  /** How many elements are open beyond `maxNesting`; only their text counts. */
  private tooDeep = 0;

  open(tag: string, { href = '', style, src = '', alt = '' }: Record<string, string>): void {
    if (this.elements.length === maxNesting) {
      this.tooDeep += 1;
      return;
    }
    if (blockTags.has(tag)) this.endParagraph();
    if (tag === 'promo') this.promoCode ??= '';
    if (tag === 'br') this.addRun('\n');
    if (tag === 'img' && webAddress.test(src.trim())) this.addPicture({ picture: src.trim(), words: alt });
    if (listTags.has(tag)) this.counts.push(0);
    if (tag === 'li') this.startItem();
    const link = tag === 'a' && safeLink.test(href.trim()) ? href.trim() : undefined;
    this.elements.push({ tag, css: style, link });
    this.run = undefined;
  }

  add(text: string): void {
    if (this.isIn(silentTags)) return;
    if (this.promoCode !== undefined) this.promoCode += text;
    else this.addRun(this.isIn(preTag) ? text : text.replace(/[ \t\r\n\f]+/g, ' '));
  }

  close(tag: string): void {
    if (this.tooDeep) {
      this.tooDeep -= 1;
      return;
    }
    this.elements.pop();
    this.run = undefined;
    if (listTags.has(tag)) this.counts.pop();
    if (tag === 'promo' && !this.isIn(promoTag)) {
      const promoCode = this.promoCode?.trim();
      if (promoCode) this.blocks.push({ promoCode });
      this.promoCode = undefined;
    }
    if (blockTags.has(tag)) this.endParagraph();
  }

  endParagraph(): void {
    const runs = this.paragraph?.runs ?? [];
    // White space and a line break at the end of a block add no empty line. Of a long row only the first is tried as a
    // beginning: each of them would take seconds.
    for (let last = runs.at(-1); last; last = runs.at(-1)) {
      last.text = last.text.replace(/(?<![ \n])[ \n]+$/, '');
      if (last.text) break;
      runs.pop();
    }
    if (this.paragraph && runs.length) this.blocks.push(this.paragraph);
    this.paragraph = undefined;
  }

  private isIn(tags: ReadonlySet<string>): boolean {
    return this.elements.some(({ tag }) => tags.has(tag));
  }

  private addPicture(picture: HtmlPicture): void {
    if (this.promoCode !== undefined || this.isIn(silentTags)) return;
    this.endParagraph();
    this.blocks.push(picture);
  }

  private startItem(): void {
    const count = (this.counts.pop() ?? 0) + 1;
    this.counts.push(count);
    const list = this.elements.findLast(({ tag }) => listTags.has(tag));
    this.marker = list?.tag === 'ol' ? `${count}.` : '•';
  }

  private addRun(text: string): void {
    if (this.promoCode !== undefined) return;
    const before = this.paragraph?.runs.at(-1)?.text ?? ' ';
    const shown = /[ \n]$/.test(before) && !this.isIn(preTag) ? text.replace(/^ /, '') : text;
    if (!shown) return;
    this.paragraph ??= { runs: [], marker: this.marker, depth: this.counts.length };
    this.marker = undefined;
    if (this.run) this.run.text += shown;
    else this.paragraph.runs.push((this.run = { text: shown, elements: [...this.elements] }));
  }
}

/** The text alone, as a screen reader says it. */
export const readHtmlText = (html: string): string =>
  readHtml(html)
    .map((block) => {
      if ('picture' in block) return block.words;
      return 'promoCode' in block ? block.promoCode : block.runs.map(({ text }) => text).join('');
    })
    .join(' ');
