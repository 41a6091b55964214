import { AssetFontSettings } from '@/engine/constants/AssetFontSettings';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { TextAlign } from '@/engine/constants/TextAlign';
import { VarnelLabelFontSize } from '@/engine/constants/VarnelLabelFontSize';
import { VarnelLabelTextMode } from '@/engine/constants/VarnelLabelTextMode';
import { VarnelSettingsConsts } from '@/engine/constants/VarnelSettingsConsts';
import { VerticalAlign } from '@/engine/constants/VerticalAlign';
import { CompData } from './CompData';
import { YolVarnelLabelModifier } from './YolVarnelLabelModifier';

/** A text label. */
export class VarnelLabelData extends CompData {
  static className = 'VarnelLabelData';

  // These live only while the program runs.
  migrationSource: unknown = null;
  /** How many characters the customer may type; -1 for no limit. */
  maxCharacters = 0;
  isInPromptMode = false;
  isEditable = false;
  renderHtmlText: string | null = null;
  renderBlob: unknown = null;
  renderMargin = 0;
  failedToRenderOnServer = false;
  transformStartTextMode: VarnelLabelTextMode | null = null;
  transformStartFontSize = 0;
  transformStartWidth = 0;
  transformStartHeight = 0;
  finishEditingTextHandler: (() => void) | null = null;
  shouldUpdateTextSize = false;
  /** What a theme put in; empty where the customer wrote all there is, null where nobody knows. */
  readyMadeText: string | null = null;

  writeMode: VarnelLabelTextMode = VarnelLabelTextMode.FIXED_WIDTH;
  /** 0xRRGGBB. */
  color = 0;
  bold = false;
  italic = false;
  underline = false;
  text = '';
  /** The family's display name. */
  font = AssetFontSettings.defaultFontFamily;
  textAlign: TextAlign = TextAlign.LEFT;
  verticalAlign: VerticalAlign = VerticalAlign.TOP;
  letterSpacing: number = VarnelSettingsConsts.LETTER_SPACING_INITIAL_VALUE;
  lineHeight: number = VarnelSettingsConsts.LINE_HEIGHT_INITIAL_VALUE;
  /** In points. */
  fontSize: number = VarnelLabelFontSize.DEFAULT_FONT_SIZE;
  /** The resolution that the label was laid out for; -1 when unset. */
  editorRenderDpi = -1;
  promptText = '';
  aiGeneratedText = '';
  /** Null allows every size, an empty list allows none but the present one. */
  availableFontSizesFromCT: Iterable<number> | null = null;
  trimOverflowedText = false;
  reachedMaximumTextSizeLocally = false;
  reachedMaximumTextSize = false;
  /** Whether the text of a trimming label last changed its form on the slide that the customer was editing. */
  userHasSeenRenderedText = false;
  renderFontFamily: string | null = null;
  renderWeight: number | string | null = null;
  renderSlant: string | null = null;
  renderStretch: string | null = null;
  renderFontSizePx: number | null = null;
  renderWidthPx: number | null = null;
  renderHeightPx: number | null = null;
  renderUseAutoHeight: boolean | null = null;
  renderLetterSpacingPx: number | null = null;
  renderLineHeightPx: number | null = null;
  decorationId: string = VarnelSettingsConsts.NO_DECORATION;

  constructor() {
    super();
    this.markAsNonSerializable(
      'migrationSource',
      'maxCharacters',
      'isInPromptMode',
      'isEditable',
      'renderHtmlText',
      'renderBlob',
      'renderMargin',
      'failedToRenderOnServer',
      'transformStartTextMode',
      'transformStartFontSize',
      'transformStartWidth',
      'transformStartHeight',
      'finishEditingTextHandler',
      'shouldUpdateTextSize',
      'readyMadeText',
    );
    this.type = SlideCompType.VARNEL_LABEL;
    this.width = VarnelSettingsConsts.VARNEL_LABEL_INITIAL_WIDTH;
    VarnelLabelData.__initAfterDeserialization(this);
  }

  static __initAfterDeserialization(label: VarnelLabelData): void {
    label.maxCharacters ||= YolVarnelLabelModifier.getVarnelLabelParams().maxCharacters;
  }

  isEmpty(): boolean {
    return !this.text;
  }
}
