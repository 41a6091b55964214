import type { ThemeData } from '@/engine/model/project/ThemeData';

/** A group of layouts under which a slide offers them. */
export interface LayoutTag {
  readonly id: string;
  readonly name: string;
}

/** The design that a project was made from. */
export class Theme {
  readonly id: string;
  readonly name: string;
  readonly layoutTags: readonly LayoutTag[];

  constructor(theme: ThemeData) {
    this.id = theme.id;
    this.name = theme.name;
    this.layoutTags = theme.layoutTags.map(({ id, name }) => ({ id, name }));
  }
}
