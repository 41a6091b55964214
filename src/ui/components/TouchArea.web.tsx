import { View } from 'react-native';

/**
 * The browser knows no `hitSlop`: an invisible child that reaches beyond its parent catches the presses instead.
 * Unlike on a phone it would also cover neighbours outside the row, so it reaches 10 points at most, which makes
 * a 24-point icon a target of 44.
 */
export const TouchArea = ({ by = 0 }: { by: number | undefined }) =>
  by > 0 ? <View style={{ position: 'absolute', inset: -Math.min(by, 10) }} /> : null;
