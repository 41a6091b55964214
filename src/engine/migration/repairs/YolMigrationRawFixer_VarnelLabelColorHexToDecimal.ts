import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { forEachComponent, YolMigrationRawFixerBase, type RawPresentation } from './YolMigrationRawFixerBase';

const labelTypes = new Set<unknown>(['varnelLabel', 'calendarMonthLabel', 'calendarYearLabelData']);

/** Labels hold their colour as a number; some were saved with a text such as "#414141". */
export class YolMigrationRawFixer_VarnelLabelColorHexToDecimal extends YolMigrationRawFixerBase {
  readonly name = 'YolMigrationRawFixer_VarnelLabelColorHexToDecimal';

  fixPresentation(presentation: RawPresentation): RawPresentation {
    forEachComponent(presentation, (component) => {
      const { type, color } = component;
      if (labelTypes.has(type) && typeof color === 'string' && UnitsUtil.isColorHex(color)) {
        component.color = UnitsUtil.colorHex2Dec(withSixDigits(color));
      }
    });
    return presentation;
  }
}

/** "#fff" is white, but read as one number it would be a blue. */
function withSixDigits(color: string): string {
  return color.replace(/^#([\da-f])([\da-f])([\da-f])$/i, '#$1$1$2$2$3$3');
}
