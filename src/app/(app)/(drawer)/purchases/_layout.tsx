import { t } from '@/i18n/t';
import { SectionStack } from '@/screens/shell/SectionStack';

export default function PurchasesStack() {
  return <SectionStack title={t('drawer:purchasesButton.title')} />;
}
