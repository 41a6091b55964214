import { useNavigation } from 'expo-router';
import { t } from '@/i18n/t';
import { Icon } from '@/ui/components/pictures/Icon';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface HeaderCloseButtonProps {
  /** Where the stack lies in another one that can go back. */
  shouldCloseWholeStack?: boolean;
  /** In place of the way back. */
  onBackButtonPress?: () => void;
}

export function HeaderCloseButton({ shouldCloseWholeStack = true, onBackButtonPress }: HeaderCloseButtonProps) {
  const { gray } = useTheme().color;
  const navigation = useNavigation();
  const close = () => {
    const parent = shouldCloseWholeStack ? navigation.getParent() : undefined;
    if (parent?.canGoBack()) parent.goBack();
    else navigation.goBack();
  };
  return (
    <Touchable
      accessibilityLabel={t('common:headerBackButton.accessibilityLabel')}
      onPress={onBackButtonPress ?? close}
    >
      <Icon name="close" size={32} color={gray[400]} />
    </Touchable>
  );
}
