import { useEffect, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { Path, Svg } from './Svg';
import { circle, rect } from '@/ui/icons/shapes';
import { useTheme } from '@/ui/theme/ThemeProvider';

type AnimationName = 'animation_smart' | 'animation_auto_creation';

interface AnimationProps {
  name: AnimationName;
  /** Must give a width and a height; the drawing fits itself inside. */
  style: StyleProp<ViewStyle>;
}

/** Plays by itself, in the brand's colours, for as long as it is mounted. */
export const Animation = ({ name, style }: AnimationProps) => (
  <View testID={name} aria-hidden style={[{ alignItems: 'center', justifyContent: 'center' }, style]}>
    {name === 'animation_smart' ? <PhotosOverBook /> : <PhotosInHand />}
  </View>
);

/** Runs from 0 to 1 over and over, `seconds` long. */
function useClock(seconds: number): SharedValue<number> {
  const clock = useSharedValue(0);
  useEffect(() => {
    clock.set(withRepeat(withTiming(1, { duration: seconds * 1000, easing: Easing.linear }), -1));
    return () => cancelAnimation(clock);
  }, [clock, seconds]);
  return clock;
}

const Photo = ({ size, color }: { size: number; color: string }) => (
  <Svg width={size} height={size} viewBox="0 0 40 40">
    <Path d={rect(1.5, 5.5, 37, 29, 5)} fill={color} stroke="white" strokeWidth={3} />
    <Path d={`M5 30l9-10 7 7 5-6 9 9Z${circle(27, 14, 2.8)}`} fill="white" />
  </Svg>
);

/** Photos circle above an open book. */
function PhotosOverBook() {
  const { brand, gray, white } = useTheme().color;
  const clock = useClock(6);
  const half = 'M109 60C92 46 58 42 24 48V148C58 142 92 146 109 160Z';
  const otherHalf = 'M109 60C126 46 160 42 194 48V148C160 142 126 146 109 160Z';
  return (
    <>
      <Svg width="100%" height="100%" viewBox="0 0 218 204">
        <Path d={`M18 58v106c34-6 72-4 91 10 19-14 57-16 91-10V58`} fill={brand[100]} />
        <Path d={half + otherHalf} fill={white} stroke={gray[500]} strokeWidth={3} strokeLinejoin="round" />
        <Path
          d="M40 116c20-2 38 0 54 6M40 130c20-2 38 0 54 6M178 116c-20-2-38 0-54 6M178 130c-20-2-38 0-54 6"
          fill="none"
          stroke={gray[200]}
          strokeWidth={4}
          strokeLinecap="round"
        />
      </Svg>
      {[brand[100], brand[200], brand[300], brand[400]].map((color, index) => (
        <Circling key={color} clock={clock} start={index / 4}>
          <Photo size={44} color={color} />
        </Circling>
      ))}
    </>
  );
}

/** One round a clock's round, seen slantwise: small behind, large in front. */
function Circling({ clock, start, children }: { clock: SharedValue<number>; start: number; children: ReactNode }) {
  const style = useAnimatedStyle(() => {
    const angle = (clock.get() + start) * 2 * Math.PI;
    const nearness = (Math.sin(angle) + 1) / 2;
    return {
      zIndex: Math.round(nearness * 10),
      opacity: 0.55 + 0.45 * nearness,
      transform: [
        { translateX: Math.cos(angle) * 78 },
        { translateY: -52 + Math.sin(angle) * 24 },
        { scale: 0.65 + 0.4 * nearness },
      ],
    };
  });
  return <Animated.View style={[{ position: 'absolute' }, style]}>{children}</Animated.View>;
}

/** Three photos open like a hand of cards and close again. */
function PhotosInHand() {
  const { brand } = useTheme().color;
  const clock = useClock(2.4);
  return [brand[300], brand[200], brand[100]].map((color, index) => (
    <Fanned key={color} clock={clock} side={index - 1}>
      <Photo size={48} color={color} />
    </Fanned>
  ));
}

function Fanned({ clock, side, children }: { clock: SharedValue<number>; side: number; children: ReactNode }) {
  const style = useAnimatedStyle(() => {
    const openness = (1 - Math.cos(clock.get() * 2 * Math.PI)) / 2;
    return {
      transform: [
        { translateX: side * interpolate(openness, [0, 1], [2, 14]) },
        { translateY: Math.abs(side) * openness * 3 },
        { rotate: `${side * openness * 16}deg` },
      ],
    };
  });
  return <Animated.View style={[{ position: 'absolute' }, style]}>{children}</Animated.View>;
}
