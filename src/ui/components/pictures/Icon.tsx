import type { ColorValue } from 'react-native';
import type { ImageName } from '@/ui/icons/pictures';
import { NamedImage } from './NamedImage';

interface IconProps {
  name: ImageName;
  /** Width and height in points. */
  size?: number;
  /** The theme's darkest gray when absent. */
  color?: ColorValue;
}

/** Decoration: whatever is pressed around it carries the label. */
export const Icon = ({ name, size = 24, color }: IconProps) => (
  <NamedImage name={name} tintColor={color} style={{ width: size, height: size, flexShrink: 0 }} />
);
