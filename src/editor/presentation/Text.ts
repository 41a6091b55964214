import emojiRegex from 'emoji-regex';
import { observable, runInAction } from 'mobx';
import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import type { PagePosition } from '@/editor/kinds/PagePosition';
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import type { Workspace } from '@/editor/project/Workspace';
import { ColorUtil } from '@/editor/util/ColorUtil';
import { SlideComponentUtil } from '@/editor/util/SlideComponentUtil';
import { TextUtil } from '@/editor/util/TextUtil';
import { SlideCompState } from '@/engine/constants/SlideCompState';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { TextAlign } from '@/engine/constants/TextAlign';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import type { CalendarLabelData } from '@/engine/model/document/CalendarLabelData';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';

export type TextSubType = 'text' | 'calendarMonthText' | 'calendarYearText';

const calendarSubTypes = new Map<SlideCompType, TextSubType>([
  [SlideCompType.CALENDAR_MONTH_LABEL, 'calendarMonthText'],
  [SlideCompType.CALENDAR_YEAR_LABEL, 'calendarYearText'],
]);

const emojiSequences = emojiRegex();
const ellipsis = '...';

/** A text label. The calendar's labels of month and year are texts that nobody can edit. */
export class Text implements ComponentFrame {
  id: string;
  readonly type = SlideComponentType.TEXT;
  readonly textSubType: TextSubType;
  /** Shown while the text is empty. */
  readonly prompt: string;
  readonly isEditable: boolean;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  readonly rotation: number;
  /** As "#" and six upper-case digits. */
  readonly color: string;
  /** The family's name. */
  readonly font: string;
  /** These three are in points; 0 means the font's own. */
  readonly fontSize: number;
  readonly letterSpacing: number;
  readonly lineHeight: number;
  readonly textAlign: TextAlign;
  readonly italic: boolean;
  readonly bold: boolean;
  readonly underline: boolean;
  readonly isAlwaysOnTop: boolean;
  readonly hideOnFirstPage: boolean = false;
  readonly hideOnLastPage: boolean = false;
  /** Months added to the slide's own. */
  readonly offset: number = 0;
  readonly page: PagePosition;
  /** In UTF-16 units. */
  readonly maxLength: number | undefined;
  private text = observable.box('');

  constructor(
    readonly workspace: Workspace | null,
    private readonly originalJson: VarnelLabelData,
  ) {
    this.id = originalJson.id;
    // Some documents hold null for an empty text.
    this.applyText(originalJson.text ?? '');
    this.prompt = originalJson.promptText;
    this.x = originalJson.x;
    this.y = originalJson.y;
    this.width = originalJson.width;
    this.height = originalJson.height;
    this.rotation = originalJson.rotation;
    this.color = ColorUtil.decimalToHex(originalJson.color);
    this.font = originalJson.font;
    this.fontSize = originalJson.fontSize;
    this.letterSpacing = originalJson.letterSpacing;
    this.lineHeight = originalJson.lineHeight;
    this.textAlign = originalJson.textAlign;
    this.italic = originalJson.italic;
    this.bold = originalJson.bold;
    this.underline = originalJson.underline;
    this.isAlwaysOnTop = originalJson.transform?.isAlwaysOnTop ?? false;
    this.maxLength = originalJson.maxCharacters > 0 ? originalJson.maxCharacters : undefined;

    const calendarSubType = calendarSubTypes.get(originalJson.type);
    this.textSubType = calendarSubType ?? 'text';
    this.isEditable = !calendarSubType && originalJson.state !== SlideCompState.LOCKED;
    if (calendarSubType) {
      const { hideOnFirstPage, hideOnLastPage, offset } = originalJson as CalendarLabelData;
      this.hideOnFirstPage = hideOnFirstPage;
      this.hideOnLastPage = hideOnLastPage;
      this.offset = offset;
    }
    this.page = SlideComponentUtil.getPagePosition(workspace?.pages[0]?.splitType ?? WorkspaceSplit.JOINED, this);
  }

  get value(): string {
    return this.text.get();
  }

  applyText(text: string): void {
    // Whatever comes into an empty text is written by the customer.
    if (!text) this.originalJson.readyMadeText = '';
    runInAction(() => this.text.set(text));
  }

  /** Keeps the words of this one, and takes those that an open text editor goes on writing into the former one. */
  replace(former: Text): void {
    const { value } = this;
    this.text = former.text;
    this.applyText(value);
  }

  /** Shortens a text that is too long, with dots at its end. */
  trimText(text: string, length: number): string {
    if (length <= ellipsis.length || text.length <= length) return text;
    return text.slice(0, length - ellipsis.length) + ellipsis;
  }

  removeAllEmoji(text: string): { readonly textWithoutEmoji: string; readonly emoji: string } {
    // Whole sequences first: else their joiners and variation marks would stay behind.
    const sequences = text.match(emojiSequences)?.join('') ?? '';
    const { textWithoutEmoji, emoji } = TextUtil.customRemoveEmoji(text.replace(emojiSequences, ''));
    return { textWithoutEmoji, emoji: sequences + emoji };
  }

  toServerJSON(): VarnelLabelData {
    const { originalJson } = this;
    originalJson.id = this.id;
    originalJson.text = this.value;
    originalJson.promptText = this.prompt;
    originalJson.x = this.x;
    originalJson.y = this.y;
    originalJson.width = this.width;
    originalJson.height = this.height;
    originalJson.rotation = this.rotation;
    originalJson.color = ColorUtil.hexToDecimal(this.color);
    originalJson.font = this.font;
    originalJson.fontSize = this.fontSize;
    originalJson.letterSpacing = this.letterSpacing;
    originalJson.lineHeight = this.lineHeight;
    originalJson.textAlign = this.textAlign;
    originalJson.italic = this.italic;
    originalJson.bold = this.bold;
    originalJson.underline = this.underline;
    originalJson.state = this.isEditable ? SlideCompState.NORMAL : SlideCompState.LOCKED;
    // Lives only while the program runs; the engine fills it again when it reads the text.
    Object.assign(originalJson, { maxCharacters: this.maxLength });
    return originalJson;
  }

  /** A copy for one slide, which may show another text. It is never written back. */
  uiMirroring(): Text {
    return new Text(this.workspace, this.originalJson);
  }
}
