export { TermsStack as default } from '@/screens/shell/pages/TermsStack';
