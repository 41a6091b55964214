export { AutoCreationStack as default } from '@/screens/shell/pages/sectionStacks';
