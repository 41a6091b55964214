export { AutoCreationStack as default } from '@/screens/propositions/autoCreation/AutoCreationStack';
