import { View, type ColorValue, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import type { ImageName } from '@/ui/icons/pictures';
import { GrayIcon } from './GrayIcon';
import { BodyNormal, H1 } from '@/ui/components/text/Typography';

export interface CircleWithIconProps {
  icon?: ImageName;
  iconColor?: ColorValue;
  iconBackgroundColor?: ColorValue;
  /** How wide the circle is, in points. */
  circleSize?: number;
  title?: string;
  subtitle?: string;
  secondSubtitle?: string;
  style?: StyleProp<ViewStyle>;
  secondSubtitleStyle?: StyleProp<TextStyle>;
}

const centred: TextStyle = { textAlign: 'center' };

export function CircleWithIcon({
  icon,
  iconColor,
  iconBackgroundColor = '#EFF2F2',
  circleSize = 144,
  title,
  subtitle,
  secondSubtitle,
  style,
  secondSubtitleStyle,
}: CircleWithIconProps) {
  const circle: ViewStyle = {
    width: circleSize,
    height: circleSize,
    borderRadius: circleSize / 2,
    backgroundColor: iconBackgroundColor,
    alignItems: 'center',
    justifyContent: 'center',
  };
  return (
    <View style={[{ alignItems: 'center', justifyContent: 'center', gap: 24 }, style]}>
      {icon ? (
        <View style={circle}>
          <GrayIcon source={icon} size={64} style={iconColor ? { tintColor: iconColor } : undefined} />
        </View>
      ) : null}
      {title ? (
        <H1 role="heading" style={centred}>
          {title}
        </H1>
      ) : null}
      {subtitle ? <BodyNormal style={centred}>{subtitle}</BodyNormal> : null}
      {secondSubtitle ? <BodyNormal style={secondSubtitleStyle}>{secondSubtitle}</BodyNormal> : null}
    </View>
  );
}
