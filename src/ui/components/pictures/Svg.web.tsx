import type { ReactElement, SVGProps } from 'react';
import * as ReactNative from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

interface BrowserToolkit {
  /** An element of the browser that takes the app's styles. */
  readonly unstable_createElement: (tag: 'svg', props: object) => ReactElement;
}
const { unstable_createElement: createElement } = ReactNative as unknown as BrowserToolkit;

interface SvgProps extends Omit<SVGProps<SVGSVGElement>, 'style'> {
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The browser draws them by itself. */
export const Svg = (props: SvgProps) => createElement('svg', props);
export const Path = (props: SVGProps<SVGPathElement>) => <path {...props} />;
export const Ellipse = (props: SVGProps<SVGEllipseElement>) => <ellipse {...props} />;
