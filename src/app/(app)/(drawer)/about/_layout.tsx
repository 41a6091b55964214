export { AboutStack as default } from '@/screens/shell/pages/sectionStacks';
