import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import type { TextStyle, ViewStyle } from 'react-native';
import { LoadingState } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import type { AuthStore } from '@/stores/auth/AuthStore';
import { useStores } from '@/stores/useStores';
import { Button } from '@/ui/components/controls/Button';
import { Icon } from '@/ui/components/pictures/Icon';
import type { ImageName } from '@/ui/icons/pictures';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { useCancellableFlow } from '@/ui/navigation/useCancellableFlow';
import { useTask } from '../useTask';

export interface SocialSignInButtonProps {
  /** Also follows the sign-in to an account that existed before. */
  onSuccessfulSignUp: () => Promise<void>;
}

interface ProviderButtonProps extends SocialSignInButtonProps {
  title: string;
  icon: ImageName;
  color: string;
  style: ViewStyle;
  loadingState: LoadingState;
  signIn: AuthStore['signInWithApple'];
}

function ProviderButton({ title, icon, color, style, loadingState, signIn, onSuccessfulSignUp }: ProviderButtonProps) {
  const [isFinishing, setFinishing] = useState(false);
  const { execute } = useCancellableFlow();
  const run = useTask();
  const textStyle: TextStyle = { color };

  const press = async () => {
    if (!(await execute(signIn()))) return;
    setFinishing(true);
    await onSuccessfulSignUp().finally(() => setFinishing(false));
  };
  return (
    <Button
      title={title}
      leftIcon={<Icon name={icon} color={color} />}
      textStyle={textStyle}
      style={style}
      numberOfLines={2}
      loadingState={isFinishing ? LoadingState.LOADING : loadingState}
      onPress={() => run(press)}
    />
  );
}

export const FacebookSignInButton = observer(function FacebookSignInButton(props: SocialSignInButtonProps) {
  const { authStore } = useStores();
  return (
    <ProviderButton
      {...props}
      title={t('signIn:facebookButton.title')}
      icon="icon_facebook"
      color="#FFFFFF"
      style={{ backgroundColor: '#1877F2' }}
      loadingState={authStore.facebookLoadingState}
      signIn={authStore.signInWithFacebook}
    />
  );
});

export const GoogleSignInButton = observer(function GoogleSignInButton(props: SocialSignInButtonProps) {
  const { authStore, configStore } = useStores();
  const { gray } = useTheme().color;
  return configStore.hasPlayServices ? (
    <ProviderButton
      {...props}
      title={t('signIn:googleButton.title')}
      icon="icon_google"
      color={gray[400]}
      style={{ backgroundColor: 'transparent', borderWidth: 1, borderColor: gray[200] }}
      loadingState={authStore.googleLoadingState}
      signIn={authStore.signInWithGoogle}
    />
  ) : null;
});

export const AppleSignInButton = observer(function AppleSignInButton(props: SocialSignInButtonProps) {
  const { authStore, configStore } = useStores();
  const { gray } = useTheme().color;
  return configStore.isAppleAuthenticationAvailable ? (
    <ProviderButton
      {...props}
      title={t('signIn:appleButton.title')}
      icon="icon_apple"
      color="#FFFFFF"
      style={{ backgroundColor: '#000000', borderWidth: 1, borderColor: gray[200] }}
      loadingState={authStore.appleLoadingState}
      signIn={authStore.signInWithApple}
    />
  ) : null;
});
