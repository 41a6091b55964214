export { ProfileStack as default } from '@/screens/shell/pages/sectionStacks';
