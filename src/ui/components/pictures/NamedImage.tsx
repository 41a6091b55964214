/*
 * Draws a named drawing as SVG, on phones and in browsers alike through the `Svg` module. A name
 * found in `pictures` brings its own shapes and colours; any other is looked up in `icons` and
 * painted in one tint, with its line width worked out from the frame. Both ways share the same
 * frame props, so fit, test id and hiding from screen readers don't depend on the kind.
 */
import { StyleSheet, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import { icons, lineWeight } from '@/ui/icons/icons';
import { pictures, type ImageName, type PictureName } from '@/ui/icons/pictures';
import { useBrand, useTheme } from '@/ui/theme/ThemeProvider';
import { Path, Svg } from './Svg';

interface NamedImageProps {
  name: ImageName;
  /** The line icons take it; pictures keep the colours they were drawn in. */
  tintColor?: ColorValue;
  contentFit?: 'contain' | 'cover' | 'fill' | 'none' | 'scale-down';
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const isPicture = (name: ImageName): name is PictureName => Object.hasOwn(pictures, name);
/**
 * SVG's own "none" stretches both axes to the frame, which is why it stands for `fill`.
 */
const fits = {
  contain: 'xMidYMid meet',
  cover: 'xMidYMid slice',
  fill: 'none',
  none: 'xMidYMid meet',
  'scale-down': 'xMidYMid meet',
};

/** Unknown for a frame that follows its parent. */
function sizeInPoints({ width, height }: ViewStyle = {}): number | undefined {
  // Percentages don't count: a width of '100%' with a height of 40 gives 40.
  const lengths = [width, height].filter((length) => typeof length === 'number');
  return lengths.length ? Math.min(...lengths) : undefined;
}

/** A drawing that ships with the app, scaled to the frame that `style` gives it. */
export function NamedImage({ name, tintColor, contentFit = 'contain', style, testID = name }: NamedImageProps) {
  const brand = useBrand();
  const { color } = useTheme();
  const frame = {
    style: StyleSheet.flatten(style),
    preserveAspectRatio: fits[contentFit],
    testID,
    'aria-hidden': true,
  };

  if (!isPicture(name)) {
    const { box, line, fill, isBold } = icons[name];
    const tint = tintColor ?? color.gray[500];
    const size = sizeInPoints(frame.style) ?? box;
    // The viewBox scales the stroke along with the shape, so the weight is converted into box
    // units first. With a box of 24 in a frame of 48, the width is halved here and doubled again
    // on screen.
    const strokeWidth = (lineWeight(size, isBold) * box) / size;
    return (
      <Svg {...frame} viewBox={`0 0 ${box} ${box}`}>
        {line ? (
          <Path
            d={line}
            fill="none"
            stroke={tint}
            strokeWidth={strokeWidth}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        ) : null}
        {fill ? <Path d={fill} fill={tint} fillRule="evenodd" /> : null}
      </Svg>
    );
  }
  const picture = pictures[name];
  const { width, height, shapes } = typeof picture === 'function' ? picture(brand) : picture;
  return (
    <Svg {...frame} viewBox={`0 0 ${width} ${height}`}>
      {shapes.map((shape, index) => (
        <Path key={index} strokeLinecap="round" strokeLinejoin="round" fill="none" {...shape} />
      ))}
    </Svg>
  );
}
