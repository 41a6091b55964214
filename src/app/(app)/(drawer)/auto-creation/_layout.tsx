import { t } from '@/i18n/t';
import { SectionStack } from '@/screens/shell/SectionStack';

export default function AutoCreationStack() {
  return <SectionStack title={t('drawer:autoCreationButton.title')} />;
}
