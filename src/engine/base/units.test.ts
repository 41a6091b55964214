import { expect, test } from 'vitest';
import { AFPoint } from './AFPoint';
import { NumberUtil } from './NumberUtil';
import { UnitsUtil } from './UnitsUtil';

test.each<[string, unknown, unknown]>([
  ['millimetres use the cut constant', UnitsUtil.mm2px(210, 300), 2480.3149581],
  ['pixels use the exact one', UnitsUtil.px2mm(300, 300), 25.4],
  ['points', UnitsUtil.pt2px(12, 300), 12 * 0.35278 * 0.0393700787 * 300],
  ['hours are rounded to seconds first', UnitsUtil.hours2Ms(0.0001), 0],
  ['days', UnitsUtil.days2Ms(1), 86400000],
  ['halves go up', [2.5, -2.5].map((value) => NumberUtil.round(value)), [3, -2]],
  ['halves go up in decimals', [1.25, -1.25].map((value) => NumberUtil.round(value, 1)), [1.3, -1.2]],
  ['what is no number is capped as 1', NumberUtil.cap(Number.NaN, 0, 0.5), 0.5],
  ['the maximum wins over the minimum', NumberUtil.cap(5, 10, 3), 3],
  ['the lower of two equally near members', NumberUtil.getClosestToFromSet([20, 10], 15), 10],
  ['the nearer member', NumberUtil.getClosestToFromSet([10, 20], 16), 20],
  ['the last member', NumberUtil.getClosestToFromSet([10, 20], 25), 20],
  ['an empty set', NumberUtil.getClosestToFromPossibleEmptySet([], 5), 5],
  ['an empty sequence', NumberUtil.generateIntSequence(3, 1), []],
  ['a falling sequence', NumberUtil.generateIntSequence(3, 1, { ascending: false }), [3, 2, 1]],
  [
    'open and closed intervals',
    [{}, { closedInterval: true }].map((o) => NumberUtil.isBetween(1, 1, 2, o)),
    [false, true],
  ],
  ['points as texts', String(new AFPoint(1.236, -0.5)), '(1.24, -0.5)'],
  [
    'fractions of an empty side are 0',
    UnitsUtil.px2rl({ x: 50, y: 20, width: 100, height: 40 }, { width: 200, height: 0 }),
    { x: 0.25, y: 0, width: 0.5, height: 0 },
  ],
])('%s', (_rule, result, expected) => {
  expect(result).toEqual(expected);
});

test.each<[unknown, unknown]>([
  [UnitsUtil.colorDec2Hex(255), '#0000ff'],
  [UnitsUtil.colorDec2Hex('#abc'), '#abc'],
  [UnitsUtil.colorDec2Hex(Number.NaN), '#000000'],
  [UnitsUtil.colorDec2Hex(null, '#ffffff'), '#ffffff'],
  [['#0cc57c', '#abc', '#12xy', '#', '#zz'].map((hex) => UnitsUtil.colorHex2Dec(hex)), [0x0cc57c, 0xabc, 0x12, 0, 0]],
  [UnitsUtil.rgbaToHex({ r: 1, g: 2, b: 3 }), '#010203'],
  [UnitsUtil.hexToRgb('#ff8000'), { r: 255, g: 128, b: 0 }],
  [
    [0, 0.5, 1].map((opacity) => UnitsUtil.hexWithOpacity('#ff8000', opacity)),
    ['rgba(255, 128, 0, 0)', 'rgba(255, 128, 0, 0.5)', 'rgba(255, 128, 0, 1)'],
  ],
  [
    ['#FFF', '#a1b2c3', 'fill #a1b2c3;', '#ffff', '#1234567', '#ggg', '', 123456].map((text) =>
      UnitsUtil.isColorHex(text),
    ),
    [true, true, true, false, false, false, false, false],
  ],
])('colour %#: %j', (result, expected) => {
  expect(result).toEqual(expected);
});

test.each([
  [0xff8000, '#ff8000', { r: 255, g: 128, b: 0 }, [0.0836601307, 1, 0.5]],
  [0x99cce6, '#99cce6', { r: 153, g: 204, b: 230 }, [0.5562770563, 0.6062992126, 0.7509803922]],
  [0x333333, '#333333', { r: 51, g: 51, b: 51 }, [0, 0, 0.2]],
])('the colour %i is %s, with its hue', (color, hex, rgb, values) => {
  const { hsl, ...rest } = UnitsUtil.colorDec2IColorResult(color);
  expect(rest).toEqual({ hex, rgb: { ...rgb, a: 1 } });
  expect([hsl.h, hsl.s, hsl.l]).toEqual(values.map((value) => expect.closeTo(value, 9)));
});

test('texts that are no colours, and opacities out of range, are refused', () => {
  expect(() => UnitsUtil.hexToRgb('red')).toThrow("Color red isn't in hex format!!");
  expect(() => UnitsUtil.hexWithOpacity('red', 1)).toThrow("Color red isn't in hex format without opacity");
  expect(() => UnitsUtil.hexWithOpacity('#ff8000', 1.2)).toThrow("Opacity 1.2 doesn't belong to [0, 1] interval");
});
