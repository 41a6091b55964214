import { HeaderBackButton } from 'expo-router/react-navigation';
import type { ComponentProps } from 'react';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { HeaderIcon } from './HeaderIcon';

const BackIcon = () => <HeaderIcon name="icon_arrow_left" />;

/** The first screen of a stack inside another has no way back of its own. */
export function HeaderBackButtonForNestedStackFirstScreen({
  // The browser's stack hands on that it knows no way back: `undefined`, which must not win.
  onPress = router.back,
  ...props
}: ComponentProps<typeof HeaderBackButton>) {
  return (
    <HeaderBackButton
      onPress={onPress}
      displayMode="minimal"
      accessibilityLabel={t('common:headerBackButton.accessibilityLabel')}
      backImage={BackIcon}
      {...props}
      style={[{ marginLeft: -3 }, props.style]}
    />
  );
}
