export { MessagesStack as default } from '@/screens/shell/pages/sectionStacks';
