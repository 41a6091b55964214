import { t } from '@/i18n/t';
import { SectionStack } from '@/screens/shell/SectionStack';

export default function MessagesStack() {
  return <SectionStack title={t('messages:header.title')} />;
}
