export { CartStack as default } from '@/screens/shell/pages/sectionStacks';
