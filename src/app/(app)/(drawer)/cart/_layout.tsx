import { t } from '@/i18n/t';
import { SectionStack } from '@/screens/shell/SectionStack';

export default function CartStack() {
  return <SectionStack title={t('cart:header.title')} />;
}
