/*
 * Builds the model for a component that belongs to a single slide, choosing the class by the
 * stored type and passing on just the context that the class takes. Image slots need the editor
 * store, the workspace and the page; barcodes and logos need nothing but their document. The casts
 * rely on the type matching the shape of the data. Each model receives the document itself, not a
 * copy made here.
 */
import type { Workspace } from '@/editor/project/Workspace';
import type { WorkspacePage } from '@/editor/project/WorkspacePage';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { BarcodeData } from '@/engine/model/document/BarcodeData';
import type { ClipartData } from '@/engine/model/document/ClipartData';
import type { CompData } from '@/engine/model/document/CompData';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { EllipseData } from '@/engine/model/document/EllipseData';
import type { LogoData } from '@/engine/model/document/LogoData';
import type { RoundedRectangleData } from '@/engine/model/document/RoundedRectangleData';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { Barcode } from './Barcode';
import { Clipart } from './Clipart';
import { Ellipse } from './Ellipse';
import { ImageSlot, type ImageSlotHost } from './ImageSlot';
import { Logo } from './Logo';
import { RoundedRectangle } from './RoundedRectangle';
import type { SlideComponent } from './SlideComponent';
import { Text } from './Text';

/** Null for the kinds that aren't drawn on slides. */
export function createSlideComponent(
  document: CompData,
  editorStore: ImageSlotHost,
  workspace: Workspace | null,
  workspacePage: WorkspacePage | null,
): SlideComponent | null {
  switch (document.type) {
    case SlideCompType.CONTENT_IMAGE:
      return new ImageSlot(editorStore, workspace, document as ContentImageData, workspacePage);
    case SlideCompType.VARNEL_LABEL:
      // Text takes the workspace, not the page, because it reads the split type from the
      // workspace's first page to find its position.
      return new Text(workspace, document as VarnelLabelData);
    case SlideCompType.CLIPART:
      return new Clipart(document as ClipartData, workspacePage);
    case SlideCompType.ELLIPSE:
      return new Ellipse(document as EllipseData, workspacePage);
    case SlideCompType.ROUNDED_RECT:
      return new RoundedRectangle(document as RoundedRectangleData, workspacePage);
    case SlideCompType.BARCODE:
      return new Barcode(document as BarcodeData);
    case SlideCompType.LOGO:
      return new Logo(document as LogoData);
    // These kinds are spelled out, though the default would also answer null, so that the compiler
    // sees every known kind handled. A value added to SlideCompType without a case here then fails
    // to compile at the "satisfies never" below. The calendar and its month and year labels are
    // left out because createGlobalComponent makes them.
    case SlideCompType.COMP:
    case SlideCompType.GROUP:
    case SlideCompType.EDITABLE_IMAGE:
    case SlideCompType.CANVAS_CONTENT_IMAGE:
    case SlideCompType.CONTENT_VIDEO:
    case SlideCompType.SHAPE:
    case SlideCompType.CALENDAR:
    case SlideCompType.CALENDAR_WEEK:
    case SlideCompType.CALENDAR_MONTH_LABEL:
    case SlideCompType.CALENDAR_YEAR_LABEL:
    case SlideCompType.COLORED_RECT:
    case SlideCompType.SVG:
      return null;
    default:
      // Stored documents may hold kinds that this version doesn't know.
      document.type satisfies never;
      return null;
  }
}
