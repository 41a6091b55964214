import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import type { PagePosition } from '@/editor/kinds/PagePosition';
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import type { Workspace } from '@/editor/project/Workspace';
import { notBuilt } from '@/editor/util/notBuilt';
import type { TextAlign } from '@/engine/constants/TextAlign';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';

export type TextSubType = 'text' | 'calendarMonthText' | 'calendarYearText';

/** A text label. The calendar's labels of month and year are texts that nobody can edit. */
export class Text implements ComponentFrame {
  id = '';
  readonly type = SlideComponentType.TEXT;
  textSubType: TextSubType = 'text';
  value = '';
  /** Shown while the text is empty. */
  prompt = '';
  isEditable = true;
  x = 0;
  y = 0;
  width = 0;
  height = 0;
  rotation = 0;
  /** As "#" and six upper-case digits. */
  color = '';
  /** The family's name. */
  font = '';
  /** These three are in points; 0 means the font's own. */
  fontSize = 12;
  letterSpacing = 0;
  lineHeight = 0;
  textAlign: TextAlign = 'left';
  italic = false;
  bold = false;
  underline = false;
  isAlwaysOnTop = false;
  hideOnFirstPage = false;
  hideOnLastPage = false;
  /** Months added to the slide's own. */
  offset = 0;
  readonly page: PagePosition = 'full';
  maxLength: number | undefined;

  constructor(
    readonly workspace: Workspace | null,
    _originalJson: VarnelLabelData,
  ) {}

  applyText(text: string): void {
    notBuilt(text);
  }

  trimText(text: string, length: number): string {
    return notBuilt(text, length);
  }

  removeAllEmoji(text: string): { readonly textWithoutEmoji: string; readonly emoji: string } {
    return notBuilt(text);
  }

  toServerJSON(): VarnelLabelData {
    return notBuilt();
  }

  /** A copy for one slide, which may show another text. It is never written back. */
  uiMirroring(): Text {
    return notBuilt();
  }
}
