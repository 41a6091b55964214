import type { NativeStackNavigationOptions } from 'expo-router';
import { CardStyleInterpolators, Header, type StackNavigationOptions } from 'expo-router/js-stack';
import type { ReactNode } from 'react';
import { Easing, type TextStyle, View, type ViewStyle } from 'react-native';
import { HeaderIcon } from './HeaderIcon';
import { ScreenInFront } from './ScreenInFront';

export type StackOptions = NativeStackNavigationOptions;

const timing = {
  animation: 'timing',
  config: { duration: 300, easing: Easing.bezier(0.2, 0.85, 0.3, 1) },
} as const;

const presentations = {
  card: 'card',
  modal: 'modal',
  containedModal: 'modal',
  fullScreenModal: 'modal',
  formSheet: 'modal',
  pageSheet: 'modal',
  transparentModal: 'transparentModal',
  containedTransparentModal: 'transparentModal',
} as const;

const wantsStillness = () => globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches;

/** As far from the edge as on phones. A margin of the header's side itself would push the title off the middle. */
const atEdge =
  (render: (props: never) => ReactNode) =>
  (props: object): ReactNode => <View style={{ marginHorizontal: 16 }}>{render(props as never)}</View>;

/** The stack's own limit lets a long title run into the buttons, which take 54 on each side. */
const besideButtons = { maxWidth: 'calc(100% - 108px)', marginHorizontal: 0 } as unknown as ViewStyle;

/** Large text takes a title to a second line, and the header, otherwise 64 high, grows with it. */
const wrapping = { whiteSpace: 'normal', textAlign: 'center' } as TextStyle;

/** The options of the phones' stack in the words of the stack that browsers use. */
export function toBrowserOptions(options: StackOptions): StackNavigationOptions {
  const { animation, presentation = 'card', headerBackVisible, headerLeft, headerRight, headerBackTitle } = options;
  const isFromBottom = animation === 'slide_from_bottom';
  const isStill = animation === 'none' || wantsStillness();
  const { header, ...others } = options as StackNavigationOptions;
  return {
    ...others,
    // It lies outside its screen, and is covered with it.
    header: (props) => <ScreenInFront>{header ? header(props) : <Header {...props} />}</ScreenInFront>,
    animation: isStill ? 'none' : isFromBottom ? 'slide_from_bottom' : 'slide_from_right',
    presentation: presentations[presentation],
    transitionSpec: { open: timing, close: timing },
    // Otherwise a screen that is as wide as the page grows with its content, and its bottom bar goes out of sight.
    cardStyle: { flex: 1, overflow: 'hidden' },
    ...(!isStill && {
      cardStyleInterpolator: isFromBottom
        ? CardStyleInterpolators.forVerticalIOS
        : CardStyleInterpolators.forHorizontalIOS,
    }),
    // A screen reader would come upon an empty heading.
    headerTitle:
      options.headerTitle === '' ? () => null : (options.headerTitle as StackNavigationOptions['headerTitle']),
    headerLeft: headerLeft ? atEdge(headerLeft) : headerBackVisible === false ? () => null : undefined,
    headerRight: headerRight && atEdge(headerRight),
    headerStyle: [options.headerStyle, { height: 'auto' }],
    headerTitleStyle: [options.headerTitleStyle, wrapping],
    headerTitleContainerStyle: [besideButtons, { minHeight: 64 }],
    headerBackAccessibilityLabel: headerBackTitle,
    headerBackImage: () => <HeaderIcon name="icon_arrow_left" />,
  };
}
