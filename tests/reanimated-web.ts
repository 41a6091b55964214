// @ts-nocheck Reanimated loads these with require(), which Vite leaves to Node; imports go through Vite.
export { default as createReactDOMStyle } from 'react-native-web/dist/exports/StyleSheet/compiler/createReactDOMStyle';
export { createTextShadowValue, createTransformValue } from 'react-native-web/dist/exports/StyleSheet/preprocess';
