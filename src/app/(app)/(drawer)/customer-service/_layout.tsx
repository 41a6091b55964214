export { CustomerServiceStack as default } from '@/screens/shell/pages/sectionStacks';
