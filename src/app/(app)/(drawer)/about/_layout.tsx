import { t } from '@/i18n/t';
import { SectionStack } from '@/screens/shell/SectionStack';

export default function AboutStack() {
  return <SectionStack title={t('about:header.title')} />;
}
