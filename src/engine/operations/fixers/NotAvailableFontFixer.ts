import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { MobileUtil } from '@/engine/operations/pages/MobileUtil';
import { SM } from '@/engine/settings/SM';
import { BasePresentationFixer } from './BasePresentationFixer';
import type { FixerResult } from './FixingSummary';

/**
 * Names the fonts of texts that the app doesn't have. The texts stay as they are: they are the customer's words, often
 * typed in the web editor, which has more fonts. The screen draws them in another one.
 */
export class NotAvailableFontFixer extends BasePresentationFixer {
  fix(): FixerResult {
    const { presentation } = this.getAppModels();
    const available = new Set(SM.assets.font.pluck('displayFontFamily'));
    const labels = presentation.getAllComps<VarnelLabelData>({ global: false, ofType: SlideCompType.VARNEL_LABEL });
    const fonts = new Set(labels.map(({ font }) => MobileUtil.getFontFamilyWithoutWeight(font)));
    const missing = [...fonts].filter((font) => !available.has(font));
    if (missing.length > 0) this.log(`texts use fonts that are not available\n${missing.join('\n')}`);
    return this.getResultToReturn();
  }
}
