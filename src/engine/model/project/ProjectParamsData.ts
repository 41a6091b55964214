import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import { CalendarContent } from './CalendarContent';
import { PagesSettings } from './PagesSettings';
import { ProjectParamsActions } from './ProjectParamsActions';
import { SkinData } from './SkinData';
import { SlideCopyData } from './SlideCopyData';
import { ThemeData } from './ThemeData';
import { WorkspaceData } from './WorkspaceData';

/**
 * One combination of attribute values and what it selects. Photobooks have the cover and block parts, other products
 * the plain ones.
 */
export class ProjectParamsData extends AFDataObject {
  static className = 'ProjectParamsData';
  static recordClasses = {
    workspace: WorkspaceData,
    coverWorkspace: WorkspaceData,
    blockWorkspace: WorkspaceData,
    theme: ThemeData,
    coverTheme: ThemeData,
    blockTheme: ThemeData,
    skin: SkinData,
    coverSkin: SkinData,
    blockSkin: SkinData,
    pagesSettings: PagesSettings,
    calendarContent: CalendarContent,
  };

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
  /** The family that the back end sent the combination for; empty for those read with a project. */
  productFamilyId = '';

  constructor() {
    super();
    this.markAsNonSerializable('slideCopiesAF', 'productFamilyId');
  }

  static __initAfterDeserialization(params: ProjectParamsData): void {
    const copies = Object.entries(params.slideCopies).map(([id, quantity]) => new SlideCopyData(id, quantity));
    ProjectParamsActions.addSlideCopiesAfToParamAfterDeserialization(copies, params);
  }

  /** Slide id to number of copies; the last entry of a slide counts. */
  getSlideCopiesForServer(): Record<string, number> {
    return Object.fromEntries(this.slideCopiesAF.map((copy) => [copy.slideId, copy.quantity]));
  }
}
