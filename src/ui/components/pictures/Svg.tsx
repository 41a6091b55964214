export { default as Svg, Ellipse, Path } from 'react-native-svg';
