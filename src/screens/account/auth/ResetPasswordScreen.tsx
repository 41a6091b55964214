import { useRouter } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { z } from 'zod';
import { LoadingState } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { Button } from '@/ui/components/controls/Button';
import { FormKeyboardAwareScrollView } from '@/ui/components/inputs/FormKeyboardAwareScrollView';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { BodyNormal } from '@/ui/components/text/Typography';
import { useCancellableFlow } from '@/ui/navigation/useCancellableFlow';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Form } from '@/screens/form/Form';
import { FormTextInput } from '@/screens/form/FormTextInput';
import { useSchemaForm } from '@/screens/form/useSchemaForm';
import { emailInputProps } from './inputProps';
import { emailRule } from './rules';

const schema = z.object({ email: emailRule('resetPassword') });

export const ResetPasswordScreen = observer(function ResetPasswordScreen() {
  const { authStore } = useStores();
  const router = useRouter();
  const { color } = useTheme();
  const { execute } = useCancellableFlow();
  const { control, submit } = useSchemaForm({
    schema,
    defaultValues: { email: '' },
    async onSubmit({ email }) {
      if (await execute(authStore.resetPassword(email))) router.replace('/reset-password-success');
    },
  });
  useEffect(() => () => authStore.setResetPasswordLoadingState(LoadingState.DONE), [authStore]);

  return (
    <LoadingStateSwitcher loadingState={authStore.resetPasswordLoadingState} tryAgainCallback={submit}>
      <FormKeyboardAwareScrollView
        style={{ flex: 1, backgroundColor: color.white }}
        contentContainerStyle={{ padding: 20, gap: 24 }}
      >
        <BodyNormal style={{ textAlign: 'center' }}>{t('resetPassword:description.text')}</BodyNormal>
        <Form onSubmit={submit} gap={16}>
          {(sendForm) => (
            <>
              <FormTextInput
                control={control}
                name="email"
                {...emailInputProps('resetPassword')}
                autoComplete="username"
                returnKeyType="send"
                onSubmitEditing={sendForm}
              />
              <Button title={t('resetPassword:resetPasswordButton.title')} onPress={sendForm} />
            </>
          )}
        </Form>
      </FormKeyboardAwareScrollView>
    </LoadingStateSwitcher>
  );
});
