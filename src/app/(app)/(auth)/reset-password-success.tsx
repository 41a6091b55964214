export { ResetPasswordSuccessScreen as default } from '@/screens/account/auth/ResetPasswordSuccessScreen';
