import type { SizeLike } from './geometryTypes';
import { NumberUtil } from './NumberUtil';

export interface RGB {
  /** 0 to 255, like the other two. */
  r: number;
  g: number;
  b: number;
}

export interface RGBA extends RGB {
  /** 0 to 1. */
  a: number;
}

/** Each value from 0 to 1; `h` is a fraction of a full turn. */
export interface HSL {
  h: number;
  s: number;
  l: number;
}

export interface IColorResult {
  hex: string;
  rgb: RGBA;
  hsl: HSL;
}

const HEX_COLOR = /#([0-9a-f]{6}|[0-9a-f]{3})(?!\w)/i;

/**
 * Conversions between units of length, time and angle, and between the forms of a colour. The `UnitsUtil` of
 * `editor/util` has some of them, with the same results; there `px2rl` is `pxToRelative`.
 */
export class UnitsUtil {
  // Stored geometry was computed with these cut constants; exact ones would move every component a little.
  // The names of the first two read the other way round from their values.
  static readonly INCH_TO_MM = 0.0393700787;
  static readonly MM_TO_INCH = 25.4;
  static readonly MM_TO_PT = 0.35278;

  static mm2inch(mm: number): number {
    return mm / UnitsUtil.MM_TO_INCH;
  }

  static mm2px(mm: number, dpi: number): number {
    return mm * UnitsUtil.INCH_TO_MM * dpi;
  }

  static px2mm(px: number, dpi: number): number {
    return (px * UnitsUtil.MM_TO_INCH) / dpi;
  }

  static pt2mm(pt: number): number {
    return pt * UnitsUtil.MM_TO_PT;
  }

  static pt2px(pt: number, dpi: number): number {
    return UnitsUtil.mm2px(UnitsUtil.pt2mm(pt), dpi);
  }

  static angle2rad(degrees: number): number {
    return (degrees * Math.PI) / 180;
  }

  static sec2msFloat(s: number): number {
    return s * 1000;
  }

  static sec2ms(s: number): number {
    return NumberUtil.round(s * 1000);
  }

  static hours2Sec(h: number): number {
    return NumberUtil.round(h * 60 * 60);
  }

  static hours2Ms(h: number): number {
    return UnitsUtil.sec2ms(UnitsUtil.hours2Sec(h));
  }

  static days2Hours(d: number): number {
    return d * 24;
  }

  static days2Ms(d: number): number {
    return UnitsUtil.hours2Ms(UnitsUtil.days2Hours(d));
  }

  /** Turns a point, a size or a rectangle in pixels into fractions of the size, in place. */
  static px2rl<T extends object>(target: T, size: SizeLike): T {
    UnitsUtil._px2rlPoint(target, size);
    UnitsUtil._px2rlSize(target, size);
    return target;
  }

  static _px2rlPoint(target: { x?: number; y?: number }, size: SizeLike): void {
    if (target.x === undefined || target.y === undefined) return;
    target.x = shareOf(target.x, size.width);
    target.y = shareOf(target.y, size.height);
  }

  static _px2rlSize(target: { width?: number; height?: number }, size: SizeLike): void {
    if (target.width === undefined || target.height === undefined) return;
    target.width = shareOf(target.width, size.width);
    target.height = shareOf(target.height, size.height);
  }

  static colorDec2Hex(color: number | string | null | undefined, fallback = '#000000'): string {
    if (typeof color === 'string') return color;
    if (color === undefined || color === null || Number.isNaN(color)) return fallback;
    return UnitsUtil.normalizeHex(color.toString(16));
  }

  /** Reads as far as hexadecimal digits run: "#abc" is 0xABC, not a short form. */
  static colorHex2Dec(hex: string): number {
    const digits = /^[0-9a-f]+/i.exec(hex.slice(1));
    return digits ? Number.parseInt(digits[0], 16) : 0;
  }

  static normalizeHex(digits: string): string {
    return `#${digits.padStart(6, '0')}`;
  }

  static colorDec2RGBA(color: number, a = 1): RGBA {
    return { r: (color >> 16) & 0xff, g: (color >> 8) & 0xff, b: color & 0xff, a };
  }

  static colorRGBAToIColorResult(rgba: RGBA): IColorResult {
    return { hex: UnitsUtil.rgbaToHex(rgba), rgb: rgba, hsl: UnitsUtil.colorRGB2HSL(rgba) };
  }

  static colorDec2IColorResult(color: number, a = 1): IColorResult {
    return UnitsUtil.colorRGBAToIColorResult(UnitsUtil.colorDec2RGBA(color, a));
  }

  static rgbaToHex({ r, g, b }: RGB): string {
    return UnitsUtil.normalizeHex((r * 65536 + g * 256 + b).toString(16));
  }

  static colorRGB2HSL(rgb: RGB): HSL {
    const r = rgb.r / 255;
    const g = rgb.g / 255;
    const b = rgb.b / 255;
    const max = Math.max(r, g, b);
    const min = Math.min(r, g, b);
    const l = (max + min) / 2;
    if (max === min) return { h: 0, s: 0, l };
    const d = max - min;
    const s = l > 0.5 ? d / (2 - max - min) : d / (max + min);
    let sixths: number;
    if (max === r) sixths = (g - b) / d + (g < b ? 6 : 0);
    else if (max === g) sixths = (b - r) / d + 2;
    else sixths = (r - g) / d + 4;
    return { h: sixths / 6, s, l };
  }

  /** Whether the text holds a colour such as #fff or #a1b2c3, anywhere in it. */
  static isColorHex(value: unknown): boolean {
    return Boolean(value) && HEX_COLOR.test(String(value));
  }

  static hexToRgb(hex: string): RGB {
    const digits = HEX_COLOR.exec(hex)?.[1];
    if (!digits) throw new Error(`Color ${hex} isn't in hex format!!`);
    const full = digits.length === 3 ? digits.replace(/./g, '$&$&') : digits;
    const { r, g, b } = UnitsUtil.colorDec2RGBA(Number.parseInt(full, 16));
    return { r, g, b };
  }

  static hexWithOpacity(hex: string, opacity: number): string {
    if (!UnitsUtil.isColorHex(hex)) throw new Error(`Color ${hex} isn't in hex format without opacity`);
    if (opacity < 0 || opacity > 1) throw new Error(`Opacity ${opacity} doesn't belong to [0, 1] interval`);
    const { r, g, b } = UnitsUtil.hexToRgb(hex);
    return `rgba(${r}, ${g}, ${b}, ${opacity})`;
  }
}

function shareOf(value: number, whole: number): number {
  return whole === 0 ? 0 : value / whole;
}
