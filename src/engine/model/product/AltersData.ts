import { AFDataObject } from '@/engine/base/AFDataObject';

/** Which parts of a project's parameter set an attribute's value decides. */
export class AltersData extends AFDataObject {
  static className = 'AltersData';

  theme = false;
  coverTheme = false;
  blockTheme = false;
  workspace = false;
  blockWorkspace = false;
  coverWorkspace = false;
  skin = false;
  blockSkin = false;
  coverSkin = false;
  pagesSettings = false;
  designVariant = false;
}
