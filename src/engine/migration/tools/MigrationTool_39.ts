import { MigrationToolBase } from './MigrationToolBase';
import { firstPage, globalCalendars } from './walk';

type Layout = {
  type: string;
  weekDayNamesOverNumbers?: boolean;
  weekDayNamesHeight: number;
  dayNumbersHeight: number;
  spaceBetweenWeekDayNamesAndNumbers: number;
};
type Calendar = {
  height: number;
  weekDayNamesFormat: { size: number };
  dayNumbersFormat: { size: number };
  layout?: Layout | null;
};
type Before = { globalComponents: Calendar[] };

type Workspace = { id?: string; pages: { contentRectPX?: { height: number } }[] };
type Project = { theme?: { designWorkspace?: Workspace | null } | null; workspace?: Workspace | null };

const failed = 'Failed to migrate vertical and horizontal calendars: ';

/** Texts stood at the bottom of their rows and are now centred in them: new heights keep each text in its place. */
export class MigrationTool_39_HorizontalLayoutToVerticalAlign extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const calendar of globalCalendars(presentation, 'horizontalLine')) {
      const calendarHeight = calendar.height * this.pageHeight();
      const family = this.productFamily as { dpi: number } | null;
      if (!family) throw new Error(`${failed}product family is missing`);
      const names = pointsToPixels(calendar.weekDayNamesFormat.size, family.dpi) / calendarHeight;
      const numbers = Math.round(pointsToPixels(calendar.dayNumbersFormat.size, family.dpi)) / calendarHeight;
      alignRows(calendar.layout, names, numbers);
    }
    return presentation;
  }

  /** In pixels, of the page that the calendar was designed on. */
  private pageHeight(): number {
    try {
      const project = this.projectData as Project | null;
      if (!project?.theme || !project.workspace) throw new Error(`${failed}project data is missing`);
      const { designWorkspace } = project.theme;
      const workspace =
        designWorkspace && designWorkspace.id !== project.workspace.id ? designWorkspace : project.workspace;
      if (workspace.pages.length > 1) {
        throw new Error("We didn't expect calendar with more workspace pages in calendar migration");
      }
      const contentRect = firstPage(workspace)?.contentRectPX;
      if (!contentRect) throw new Error(`${failed}contentRect is missing`);
      return contentRect.height;
    } catch (error) {
      throw new Error(failed + String(error), { cause: error });
    }
  }
}

/** The text heights are shares of the calendar's height, as the rows are. */
function alignRows(layout: Layout, namesText: number, numbersText: number): void {
  const names = { row: 'weekDayNamesHeight', text: namesText } as const;
  const numbers = { row: 'dayNumbersHeight', text: numbersText } as const;
  const [lower, upper] = layout.weekDayNamesOverNumbers ? [numbers, names] : [names, numbers];

  const lowerHeight = 2 * layout[lower.row] - lower.text;
  let upperHeight = 2 * layout[upper.row] + 2 * layout[lower.row] - 2 * lowerHeight - upper.text;
  if (upperHeight < upper.text) {
    layout.spaceBetweenWeekDayNamesAndNumbers -= (upper.text - upperHeight) / 2;
    upperHeight = upper.text;
  }
  layout[lower.row] = lowerHeight;
  layout[upper.row] = upperHeight;
}

function pointsToPixels(points: number, dpi: number): number {
  return points * 0.35278 * 0.0393700787 * dpi;
}
