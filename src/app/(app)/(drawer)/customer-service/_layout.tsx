import { t } from '@/i18n/t';
import { SectionStack } from '@/screens/shell/SectionStack';

export default function CustomerServiceStack() {
  return <SectionStack title={t('customerService:header.title')} />;
}
