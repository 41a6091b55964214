import { useLayoutEffect } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ImageName } from '@/ui/icons/pictures';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Button } from '@/ui/components/controls/Button';
import { CircleWithIcon } from '@/ui/components/pictures/CircleWithIcon';
import { pauseTouch } from '@/ui/components/touch/pauseTouch';
import { AlertBox } from './AlertBox';

/** Which of the two displays the user pressed. */
export type TryAgainReason = 'error' | 'noInternet';
export type TryAgainCallback = (reason: TryAgainReason, error?: unknown) => void;

interface DefaultInfoDisplayProps {
  testID?: string;
  title: string;
  message?: string;
  icon: ImageName;
  buttonTitle: string;
  /** Without it there is no button. */
  tryAgainCallback?: TryAgainCallback;
  reason: TryAgainReason;
  /** Any value; handed back to `tryAgainCallback`. */
  error?: unknown;
}

/** In points. A lower screen, as of a phone on its side, has room for the words alone. */
const lowestWithIcon = 480;

export function DefaultInfoDisplay({
  testID,
  title,
  message,
  icon,
  buttonTitle,
  tryAgainCallback,
  reason,
  error,
}: DefaultInfoDisplayProps) {
  const { bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  // Its button often lies where the one was that failed: a second tap there would close the message unread. And below
  // it lies one of the screen, which a second tap would press as soon as the message has gone.
  useLayoutEffect(() => {
    pauseTouch();
    return pauseTouch;
  }, []);
  return (
    <AlertBox
      text={[title, message].filter(Boolean).join(' ')}
      testID={testID}
      accessibilityViewIsModal
      style={[
        StyleSheet.absoluteFill,
        {
          padding: 16,
          paddingBottom: 24 + bottom,
          backgroundColor: useTheme().color.white,
        },
      ]}
    >
      <ScrollView
        alwaysBounceVertical={false}
        contentContainerStyle={{ flexGrow: 1, alignItems: 'center', justifyContent: 'center' }}
      >
        <CircleWithIcon icon={height < lowestWithIcon ? undefined : icon} title={title} subtitle={message} />
      </ScrollView>
      {tryAgainCallback ? <Button title={buttonTitle} onPress={() => tryAgainCallback(reason, error)} /> : null}
    </AlertBox>
  );
}
