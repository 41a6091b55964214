import { UnitsUtil } from '@/engine/base/UnitsUtil';

export class SmartPhotoColorScoreUtil {
  /** How far apart two dominant colours ("#" and hexadecimal digits) are; 0 when one of them is unknown. */
  static colorDistance(a: string, b: string): number {
    if (!UnitsUtil.isColorHex(a) || !UnitsUtil.isColorHex(b)) return 0;
    const first = channels(a);
    const second = channels(b);
    return Math.hypot(...first.map((value, channel) => value - second[channel]!));
  }
}

function channels(color: string): number[] {
  const decimal = UnitsUtil.colorHex2Dec(color);
  return [decimal >> 16, (decimal >> 8) & 0xff, decimal & 0xff];
}
