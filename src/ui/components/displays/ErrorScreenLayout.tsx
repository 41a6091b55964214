import { useNavigation } from 'expo-router';
import { type ComponentType, useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { CircleWithIcon, type CircleWithIconProps } from '@/ui/components/pictures/CircleWithIcon';

interface ErrorScreenLayoutProps extends Pick<
  CircleWithIconProps,
  'icon' | 'iconColor' | 'iconBackgroundColor' | 'title' | 'subtitle' | 'secondSubtitle'
> {
  /** Drawn below the texts. */
  Component?: ComponentType;
  /** The first, emphasised button; "back" names its place, not its meaning. */
  backButtonTitle?: string;
  onBackButtonPress?: () => void;
  /** The second, quieter button. */
  confirmationButtonTitle?: string;
  onConfirmationButtonPress?: () => void;
  autoWidthBackButton?: boolean;
  autoWidthConfirmButton?: boolean;
  testID?: string;
}

/** The layout of every full-screen message with one or two actions. */
export function ErrorScreenLayout({
  Component,
  backButtonTitle,
  onBackButtonPress,
  confirmationButtonTitle,
  onConfirmationButtonPress,
  autoWidthBackButton = false,
  autoWidthConfirmButton = false,
  testID,
  ...message
}: ErrorScreenLayoutProps) {
  const { title } = message;
  const navigation = useNavigation();
  // The header is empty. Browsers and screen readers call the screen by its message all the same.
  useEffect(() => navigation.setOptions({ title }), [navigation, title]);
  return (
    <View testID={testID} style={{ flex: 1, backgroundColor: useTheme().color.white, justifyContent: 'space-between' }}>
      <ScrollView
        alwaysBounceVertical={false}
        contentContainerStyle={{ flexGrow: 1, padding: 24, gap: 20, alignItems: 'center', justifyContent: 'center' }}
      >
        <CircleWithIcon {...message} />
        {Component ? <Component /> : null}
      </ScrollView>
      <BottomBar>
        {backButtonTitle && onBackButtonPress ? (
          <Button title={backButtonTitle} onPress={() => onBackButtonPress()} {...share(autoWidthBackButton, 1.5)} />
        ) : null}
        {confirmationButtonTitle && onConfirmationButtonPress ? (
          <Button
            type="outline"
            title={confirmationButtonTitle}
            onPress={() => onConfirmationButtonPress()}
            {...share(autoWidthConfirmButton, 1)}
          />
        ) : null}
      </BottomBar>
    </View>
  );
}

/** On narrow phones a share of the bar is too short for one line of "Continue Shopping". */
const share = (isAutomatic: boolean, flex: number) =>
  isAutomatic ? { style: { width: 'auto' as const } } : { style: { flex }, numberOfLines: 2 };
