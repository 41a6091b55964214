import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import { SkinPageData } from './SkinPageData';

/** What is drawn around a product's slides to show them as the finished thing. */
export class SkinData extends AFDataObject {
  static className = 'SkinData';
  static recordClasses = { pages: SkinPageData };

  pages = new BindArray<SkinPageData>();
  /** Background of a slide that has no page of its own. */
  defaultBgColor = '';
}
