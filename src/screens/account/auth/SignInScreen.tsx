import { useLocalSearchParams, useRouter } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { View } from 'react-native';
import { z } from 'zod';
import { LoadingState } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { Button } from '@/ui/components/controls/Button';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { BodySmallNormal } from '@/ui/components/text/Typography';
import { useCancellableFlow } from '@/ui/navigation/useCancellableFlow';
import { Form } from '@/screens/form/Form';
import { FormTextInput } from '@/screens/form/FormTextInput';
import { useSchemaForm } from '@/screens/form/useSchemaForm';
import { AuthLayout } from './AuthLayout';
import { emailInputProps, passwordInputProps } from './inputProps';
import { LinkButton } from './LinkButton';
import { emailRule, passwordRule } from './rules';
import { SocialSignIn } from './SocialSignIn';
import { useCompletionStep } from './useCompletionStep';

const schema = z.object({ email: emailRule('signIn'), password: passwordRule('signIn') });

export const SignInScreen = observer(function SignInScreen() {
  const { userStore } = useStores();
  const router = useRouter();
  const { redirect } = useLocalSearchParams<{ redirect?: string }>();
  const { execute } = useCancellableFlow();
  const completeSignIn = useCompletionStep();
  const { control, setFocus, submit } = useSchemaForm({
    schema,
    defaultValues: { email: '', password: '' },
    async onSubmit({ email, password }) {
      if (await execute(userStore.signInAndFetchUser(email, password))) await completeSignIn();
    },
  });
  // Whoever comes back later starts with the form, not with an old failure.
  useEffect(() => () => userStore.setSignInAndFetchUserLoadingState(LoadingState.DONE), [userStore]);

  return (
    <LoadingStateSwitcher
      shouldRenderChildren
      loadingState={userStore.signInAndFetchUserLoadingState}
      tryAgainCallback={submit}
    >
      <AuthLayout
        descriptionText={t('signIn:description.text')}
        footerDescription={t('signIn:signUpQuestion.description')}
        footerButtonText={t('signIn:signUpQuestion.buttonText')}
        onFooterButtonPress={() => router.push({ pathname: '/sign-up', params: { redirect } })}
      >
        <Form onSubmit={submit} gap={8}>
          {(sendForm) => (
            <>
              <FormTextInput
                control={control}
                name="email"
                {...emailInputProps('signIn')}
                autoComplete="username"
                returnKeyType="next"
                submitBehavior="submit"
                onSubmitEditing={() => setFocus('password')}
              />
              <FormTextInput
                control={control}
                name="password"
                {...passwordInputProps('signIn')}
                autoComplete="current-password"
                returnKeyType="send"
                onSubmitEditing={sendForm}
              />
              <View style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 8 }}>
                <BodySmallNormal>{t('signIn:forgotPasswordQuestion.text')}</BodySmallNormal>
                <LinkButton
                  title={t('signIn:forgotPasswordButton.title')}
                  onPress={() => router.push('/reset-password')}
                />
              </View>
              <Button title={t('signIn:signInButton.title')} onPress={sendForm} style={{ marginTop: 16 }} />
            </>
          )}
        </Form>
        <SocialSignIn orText={t('signIn:or.text')} onSuccessfulSignUp={completeSignIn} />
      </AuthLayout>
    </LoadingStateSwitcher>
  );
});
