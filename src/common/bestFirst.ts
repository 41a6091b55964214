interface ProposedPhoto {
  readonly isSelected: boolean;
  readonly score: number;
}

/** A proposed calendar's photos by what they are worth to it: the chosen ones before all others, and better before worse. */
export const bestFirst = <Photo extends ProposedPhoto>(photos: readonly Photo[]): Photo[] =>
  [...photos].sort((one, other) => Number(other.isSelected) - Number(one.isSelected) || other.score - one.score);
