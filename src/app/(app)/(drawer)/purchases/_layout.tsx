export { PurchasesStack as default } from '@/screens/shell/pages/sectionStacks';
