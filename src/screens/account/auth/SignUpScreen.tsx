import { useLocalSearchParams, useRouter } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { useController, type Control } from 'react-hook-form';
import { z } from 'zod';
import { LoadingState } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { Button } from '@/ui/components/controls/Button';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { useCancellableFlow } from '@/ui/navigation/useCancellableFlow';
import { NewsletterConsent } from '../consents/NewsletterConsent';
import { TermsConsent } from '../consents/TermsConsent';
import { Form } from '@/screens/form/Form';
import { FormTextInput } from '@/screens/form/FormTextInput';
import { useSchemaForm } from '@/screens/form/useSchemaForm';
import { AuthLayout } from './AuthLayout';
import { emailInputProps, passwordInputProps } from './inputProps';
import { emailRule, passwordRule } from './rules';
import { SocialSignIn } from './SocialSignIn';
import { useCompletionStep } from './useCompletionStep';

const schema = z.object({
  email: emailRule('signUp'),
  password: passwordRule('signUp'),
  termsConsent: z.boolean().refine((isGiven) => isGiven),
  newsletterConsent: z.boolean(),
});

export const SignUpScreen = observer(function SignUpScreen() {
  const { userStore } = useStores();
  const router = useRouter();
  const { redirect } = useLocalSearchParams<{ redirect?: string }>();
  const { execute } = useCancellableFlow();
  const completeSignIn = useCompletionStep();
  const { control, setFocus, submit } = useSchemaForm({
    schema,
    defaultValues: { email: '', password: '', termsConsent: false, newsletterConsent: false },
    async onSubmit({ email, password, newsletterConsent }) {
      if (await execute(userStore.signUpAndFetchUser(email, password, newsletterConsent))) await completeSignIn();
    },
  });
  // Whoever comes back later starts with the form, not with an old failure.
  useEffect(() => () => userStore.setSignUpAndFetchUserLoadingState(LoadingState.DONE), [userStore]);

  return (
    <LoadingStateSwitcher
      shouldRenderChildren
      loadingState={userStore.signUpAndFetchUserLoadingState}
      tryAgainCallback={submit}
    >
      <AuthLayout
        descriptionText={t('signUp:description.text')}
        footerDescription={t('signUp:signInQuestion.description')}
        footerButtonText={t('signUp:signInQuestion.buttonText')}
        // The sign-in screen mostly stands below this one; going back and forth must not pile them up.
        onFooterButtonPress={() => router.dismissTo({ pathname: '/sign-in', params: { redirect } })}
      >
        <Form onSubmit={submit} gap={8}>
          {(sendForm) => (
            <>
              <FormTextInput
                control={control}
                name="email"
                {...emailInputProps('signUp')}
                autoComplete="email"
                returnKeyType="next"
                submitBehavior="submit"
                onSubmitEditing={() => setFocus('password')}
              />
              <FormTextInput
                control={control}
                name="password"
                {...passwordInputProps('signUp')}
                autoComplete="new-password"
                returnKeyType="send"
                onSubmitEditing={sendForm}
              />
              <Consents control={control} />
              <Button title={t('signUp:signUpButton.title')} onPress={sendForm} style={{ marginTop: 16 }} />
            </>
          )}
        </Form>
        <SocialSignIn orText={t('signUp:or.text')} onSuccessfulSignUp={completeSignIn} />
      </AuthLayout>
    </LoadingStateSwitcher>
  );
});

/** A part of its own because the form leads to the first mistake in the order in which its fields were drawn. */
function Consents({ control }: { control: Control<z.input<typeof schema>, unknown, z.output<typeof schema>> }) {
  const terms = useController({ control, name: 'termsConsent' });
  const newsletter = useController({ control, name: 'newsletterConsent' });
  return (
    <>
      <TermsConsent
        ref={terms.field.ref}
        checked={terms.field.value}
        onChange={terms.field.onChange}
        showError={terms.fieldState.invalid}
      />
      <NewsletterConsent checked={newsletter.field.value} onChange={newsletter.field.onChange} />
    </>
  );
}
