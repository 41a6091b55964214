export { MyProjectsStack as default } from '@/screens/shell/pages/sectionStacks';
