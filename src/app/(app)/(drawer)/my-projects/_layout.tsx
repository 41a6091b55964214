import { t } from '@/i18n/t';
import { SectionStack } from '@/screens/shell/SectionStack';

export default function MyProjectsStack() {
  return <SectionStack title={t('drawer:myProjectsButton.title')} />;
}
