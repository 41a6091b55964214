export { RegionStack as default } from '@/screens/shell/pages/sectionStacks';
