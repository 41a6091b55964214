import { t } from '@/i18n/t';
import { SectionStack } from '@/screens/shell/SectionStack';

export default function RegionStack() {
  return <SectionStack title={t('region:header.title')} />;
}
