import { themes, type Brand } from '../theme/themes';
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

/** The brand's mark as the topmost of three prints, with its name below. */
export function brandSplash(brand: Brand): Picture {
  const { brand: colors, white } = themes[brand].color;
  const [ground] = brandMarks[brand].ground;
  const isOnOwnGround = themes[brand].splash.backgroundColor === ground;
  const card = rect(-96, -96, 192, 192, brand === 'dalvenport' ? 8 : 44);
  return {
    width: 384,
    height: 800,
    shapes: placed(
      [
        { d: card, fill: colors[400], transform: 'translate(-34 6) rotate(-14)' },
        { d: card, fill: colors[300], transform: 'translate(34 6) rotate(12)' },
        { d: card, fill: isOnOwnGround ? white : ground },
        ...placed(brandMarks[brand].shapes, 'scale(0.1875) translate(-512 -512)'),
        ...placed(logoShapes(brand), 'translate(-104 150) scale(2.5)'),
      ],
      'translate(192 320)',
    ),
  };
}
