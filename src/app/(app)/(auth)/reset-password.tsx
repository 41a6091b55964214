export { ResetPasswordScreen as default } from '@/screens/account/auth/ResetPasswordScreen';
