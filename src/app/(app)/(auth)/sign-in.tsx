export { SignInScreen as default } from '@/screens/account/auth/SignInScreen';
