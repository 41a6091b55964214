interface SortedText {
  readonly textWithoutEmoji: string;
  readonly emoji: string;
}

type Range = readonly [first: number, last: number];

const GEOMETRIC_SHAPES: Range = [0x25a0, 0x25ff];
const MISCELLANEOUS_SYMBOLS: Range = [0x2600, 0x26ff];
const DINGBATS: Range = [0x2700, 0x27bf];
const HIGH_SURROGATES: Range = [0xd800, 0xdb7f];
const HIGH_PRIVATE_USE_SURROGATES: Range = [0xdb80, 0xdbff];
const LOW_SURROGATES: Range = [0xdc00, 0xdfff];
const MAHJONG_TILES: Range = [0x1f000, 0x1f02f];
const DOMINO_TILES: Range = [0x1f030, 0x1f09f];
const PLAYING_CARDS: Range = [0x1f0a0, 0x1f0ff];
const MISCELLANEOUS_SYMBOLS_AND_PICTOGRAPHS: Range = [0x1f300, 0x1f5ff];
const EMOTICONS_EMOJI: Range = [0x1f600, 0x1f64f];
const ORNAMENTAL_DINGBATS: Range = [0x1f650, 0x1f67f];
const TRANSPORT_AND_MAP_SYMBOLS: Range = [0x1f680, 0x1f6ff];

/** Whatever lies beyond the basic plane is found by its surrogates. */
const EMOJI_RANGES = [
  GEOMETRIC_SHAPES,
  MISCELLANEOUS_SYMBOLS,
  DINGBATS,
  HIGH_SURROGATES,
  HIGH_PRIVATE_USE_SURROGATES,
  LOW_SURROGATES,
  MAHJONG_TILES,
  DOMINO_TILES,
  PLAYING_CARDS,
  MISCELLANEOUS_SYMBOLS_AND_PICTOGRAPHS,
  EMOTICONS_EMOJI,
  ORNAMENTAL_DINGBATS,
  TRANSPORT_AND_MAP_SYMBOLS,
] as const;

const isEmoji = (character: string): boolean => {
  const unit = character.charCodeAt(0);
  return EMOJI_RANGES.some(([first, last]) => first <= unit && unit <= last);
};

export const TextUtil = {
  EMOJI_RANGES,

  /**
   * Takes out what the lab's fonts can't print. Only the first UTF-16 unit of a character counts, so that everything
   * beyond the basic plane goes too.
   */
  customRemoveEmoji(text: string): SortedText {
    const characters = Array.from(text);
    return {
      textWithoutEmoji: characters.filter((character) => !isEmoji(character)).join(''),
      emoji: characters.filter(isEmoji).join(''),
    };
  },
};
