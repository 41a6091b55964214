export { SignUpScreen as default } from '@/screens/account/auth/SignUpScreen';
