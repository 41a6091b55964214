import type { Brand } from '@/common/Brand';
import { themes } from '../theme/themes';
import { brandMarks } from './brandMarks';
import { brandNames } from './brandNames';
import type { Picture, Shape } from './Picture';
import { rect } from './shapes';

const placed = (shapes: readonly Shape[], transform: string): Shape[] =>
  shapes.map((shape) => ({ ...shape, transform: `${transform} ${shape.transform ?? ''}` }));

function logoShapes(brand: Brand): Shape[] {
  const { color } = themes[brand];
  const { mark, rest } = brandNames[brand];
  // The frame of one mark is white for its coloured icon; on a white header it takes the icon's colour.
  const shapes = brandMarks[brand].shapes.map((shape) =>
    shape.stroke === color.white ? { ...shape, stroke: color.brand[100] } : shape,
  );
  return [...placed(shapes, mark), { d: rest, fill: color.gray[500] }];
}

export const brandLogo = (brand: Brand): Picture => ({ width: 83, height: 30, shapes: logoShapes(brand) });

/**
 * The brand's mark as the topmost of three prints, around the middle of the grid. It fits the circle of 192 points that
 * phones leave to the picture of their own splash.
 */
export function brandPrints(brand: Brand): Shape[] {
  const { brand: colors, white } = themes[brand].color;
  const { ground, shapes } = brandMarks[brand];
  const isOnOwnGround = themes[brand].splash.backgroundColor === ground[0];
  const card = rect(-96, -96, 192, 192, themes[brand].radius[2] > 1 ? 44 : 8);
  return placed(
    [
      { d: card, fill: colors[400], transform: 'translate(-28 6) rotate(-12)' },
      { d: card, fill: colors[300], transform: 'translate(28 6) rotate(12)' },
      { d: card, fill: isOnOwnGround ? white : ground[0] },
      ...placed(shapes, 'scale(0.1875) translate(-512 -512)'),
    ],
    'scale(0.6)',
  );
}

/** The prints stay where the phone's own splash had them; the name joins them below. */
export const brandSplash = (brand: Brand): Picture => ({
  width: 384,
  height: 400,
  shapes: placed(
    [...brandPrints(brand), ...placed(logoShapes(brand), 'translate(-79 80) scale(1.9)')],
    'translate(192 200)',
  ),
});
