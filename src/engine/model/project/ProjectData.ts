import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import { EditorType } from '@/engine/constants/EditorType';
import type { CalendarContent } from './CalendarContent';
import type { PagesSettings } from './PagesSettings';
import { ProjectParamsData } from './ProjectParamsData';
import { ProjectSaveData } from './ProjectSaveData';
import type { SkinData } from './SkinData';
import type { ThemeData } from './ThemeData';
import type { WorkspaceData } from './WorkspaceData';

/**
 * A customer's project. Prints may have several attribute combinations; for every other product only the first one
 * counts, and the accessors read it.
 */
export class ProjectData extends AFDataObject {
  static className = 'ProjectData';
  static recordClasses = { projectSave: ProjectSaveData, params: ProjectParamsData };

  id = '';
  /** Which editor made the project. */
  editorType: EditorType = EditorType.WEB;
  productFamilyId = 0;
  pageCount = 0;
  daysToDeletion = 0;
  projectSave = new ProjectSaveData();
  createTime = '';
  params = new BindArray<ProjectParamsData>();
  projectLogoUrl = '';
  thumbnailUrl = '';

  get workspace(): WorkspaceData | null {
    return this.params.get(0)?.workspace ?? null;
  }

  get coverWorkspace(): WorkspaceData | null {
    return this.params.get(0)?.coverWorkspace ?? null;
  }

  get blockWorkspace(): WorkspaceData | null {
    return this.params.get(0)?.blockWorkspace ?? null;
  }

  get theme(): ThemeData | null {
    return this.params.get(0)?.theme ?? null;
  }

  get coverTheme(): ThemeData | null {
    return this.params.get(0)?.coverTheme ?? null;
  }

  get blockTheme(): ThemeData | null {
    return this.params.get(0)?.blockTheme ?? null;
  }

  get skin(): SkinData | null {
    return this.params.get(0)?.skin ?? null;
  }

  get coverSkin(): SkinData | null {
    return this.params.get(0)?.coverSkin ?? null;
  }

  get blockSkin(): SkinData | null {
    return this.params.get(0)?.blockSkin ?? null;
  }

  get pagesSettings(): PagesSettings | null {
    return this.params.get(0)?.pagesSettings ?? null;
  }

  get calendarContent(): CalendarContent | null {
    return this.params.get(0)?.calendarContent ?? null;
  }
}
