import { HeaderBackButton } from 'expo-router/react-navigation';
import type { ComponentProps } from 'react';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { HeaderIcon } from './HeaderIcon';

const BackIcon = () => <HeaderIcon name="icon_arrow_left" />;

/** The first screen of a stack inside another has no way back of its own. */
export function HeaderBackButtonForNestedStackFirstScreen({
  // The browser's stack hands on the way back of the stack around it, which passes over the tabs between them.
  onPress: _ofOuterStack,
  goBack = router.back,
  ...props
}: ComponentProps<typeof HeaderBackButton> & { readonly goBack?: () => void }) {
  return (
    <HeaderBackButton
      onPress={goBack}
      displayMode="minimal"
      accessibilityLabel={t('common:headerBackButton.accessibilityLabel')}
      backImage={BackIcon}
      {...props}
      style={[{ marginLeft: -3 }, props.style]}
    />
  );
}
