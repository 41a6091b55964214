import { MigrationToolBase } from './MigrationToolBase';
import { firstPage, layoutComponents } from './walk';

type Before = {
  components: { type: string; fontSize?: number | string }[];
  originalDiagonalLength?: number | null;
};

type Size = { width: number; height: number };
type Workspace = { pages?: { contentRectMM?: Size; bleedBoxPX?: Size }[] } | null;
type Project = { workspace?: Workspace; coverWorkspace?: Workspace; blockWorkspace?: Workspace };

/** Layouts were stored as slides; from here on they are records of their own, with a new id. */
export class MigrationTool_46_MigrateLayoutFromSlideDataToLayoutData extends MigrationToolBase {
  override migrateLayout(layout: Before) {
    return {
      __type: 'LayoutData',
      id: this.generateId(),
      components: layout.components,
      originalDiagonalLength: layout.originalDiagonalLength || this.approximateDiagonal(layout),
      version: 0,
    };
  }

  /**
   * In pixels, guessed from the font sizes: a text of one sixth of the page's shorter side (in mm)
   * counts as designed at full size. Without texts it is not a number, and nothing needs it.
   */
  private approximateDiagonal(layout: Before): number {
    const fontSizes = layoutComponents(layout)
      .filter(({ type }) => type === 'varnelLabel')
      .map(({ fontSize }) => Number(fontSize));
    const averageFontSize = fontSizes.reduce((sum, size) => sum + size, 0) / fontSizes.length;

    const { coverWorkspace, blockWorkspace, workspace } = (this.projectData as Project | null) ?? {};
    const { contentRectMM, bleedBoxPX } = firstPage(coverWorkspace || blockWorkspace || workspace) ?? {};
    if (!contentRectMM || !bleedBoxPX) throw new Error('ContentRect or BleedBox is not defined');
    const diagonal = Math.sqrt(bleedBoxPX.width * bleedBoxPX.width + bleedBoxPX.height * bleedBoxPX.height);
    return (averageFontSize * diagonal) / (Math.min(contentRectMM.width, contentRectMM.height) / 6);
  }
}
