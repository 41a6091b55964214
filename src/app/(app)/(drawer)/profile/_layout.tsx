import { t } from '@/i18n/t';
import { SectionStack } from '@/screens/shell/SectionStack';

export default function ProfileStack() {
  return <SectionStack title={t('drawer:profileButton.title')} />;
}
