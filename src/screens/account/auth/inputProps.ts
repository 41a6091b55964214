import { t } from '@/i18n/t';
import type { TextInputProps } from '@/ui/components/inputs/TextInput';

export const emailInputProps = (texts: 'signIn' | 'signUp' | 'resetPassword'): TextInputProps => ({
  placeholder: t(`${texts}:emailInput.placeholder`),
  keyboardType: 'email-address',
  autoCapitalize: 'none',
  autoCorrect: false,
  spellCheck: false,
});

export const passwordInputProps = (texts: 'signIn' | 'signUp'): TextInputProps => ({
  placeholder: t(`${texts}:passwordInput.placeholder`),
  secureTextEntry: true,
  showPasswordAccessibilityLabel: t(`${texts}:passwordInput.showPasswordAccessibilityLabel`),
  hidePasswordAccessibilityLabel: t(`${texts}:passwordInput.hidePasswordAccessibilityLabel`),
  autoCapitalize: 'none',
  autoCorrect: false,
  spellCheck: false,
});
