import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import type { CalendarContent } from './CalendarContent';
import type { PagesSettings } from './PagesSettings';
import { ProjectParamsActions } from './ProjectParamsActions';
import type { SkinData } from './SkinData';
import { SlideCopyData } from './SlideCopyData';
import type { ThemeData } from './ThemeData';
import type { WorkspaceData } from './WorkspaceData';

const PARTS = [
  'workspace',
  'coverWorkspace',
  'blockWorkspace',
  'theme',
  'coverTheme',
  'blockTheme',
  'skin',
  'coverSkin',
  'blockSkin',
  'pagesSettings',
  'calendarContent',
] as const;

/**
 * One combination of attribute values and what it selects. Photobooks have the cover and block parts, other products
 * the plain ones.
 */
export class ProjectParamsData extends AFDataObject {
  static className = 'ProjectParamsData';

  /** Slide id to number of copies, as last read or saved; the engine works on `slideCopiesAF`. */
  slideCopies: Record<string, number> = {};
  /** Attribute id to value id. */
  attributeValues: Record<string, string> = {};
  workspace: WorkspaceData | null = null;
  coverWorkspace: WorkspaceData | null = null;
  blockWorkspace: WorkspaceData | null = null;
  theme: ThemeData | null = null;
  coverTheme: ThemeData | null = null;
  blockTheme: ThemeData | null = null;
  skin: SkinData | null = null;
  coverSkin: SkinData | null = null;
  blockSkin: SkinData | null = null;
  pagesSettings: PagesSettings | null = null;
  calendarContent: CalendarContent | null = null;
  slideCopiesAF = new BindArray<SlideCopyData>();

  constructor() {
    super();
    this.markAsNonSerializable('slideCopiesAF');
  }

  static __initAfterDeserialization(params: ProjectParamsData): void {
    // Everybody asks only whether a part is there.
    for (const part of PARTS) {
      const value: unknown = params[part];
      if (typeof value !== 'object' || value instanceof BindArray) params[part] = null;
    }
    const copies = Object.entries(params.slideCopies).map(([id, quantity]) => new SlideCopyData(id, quantity));
    ProjectParamsActions.addSlideCopiesAfToParamAfterDeserialization(copies, params);
  }

  /** Slide id to number of copies; the last entry of a slide counts. */
  getSlideCopiesForServer(): Record<string, number> {
    return Object.fromEntries(this.slideCopiesAF.map((copy) => [copy.slideId, copy.quantity]));
  }
}
