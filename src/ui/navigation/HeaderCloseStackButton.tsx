import { useRouter } from 'expo-router';
import { HeaderBackButton } from 'expo-router/react-navigation';
import type { ComponentProps } from 'react';
import { t } from '@/i18n/t';
import { HeaderIcon } from './HeaderIcon';

type HeaderBackButtonProps = ComponentProps<typeof HeaderBackButton>;

const CloseIcon = () => <HeaderIcon name="icon_close" />;

/** Leaves the screen, or does what `onPress` says. */
export function HeaderCloseStackButton(props: HeaderBackButtonProps) {
  const router = useRouter();
  return (
    <HeaderBackButton
      onPress={() => router.back()}
      displayMode="minimal"
      backImage={CloseIcon}
      {...props}
      accessibilityLabel={t('common:headerBackButton.accessibilityLabel')}
    />
  );
}
