import { t } from '@/i18n/t';
import { SectionStack } from '@/screens/shell/SectionStack';
import { Stack } from '@/ui/navigation/Stack';

export const MessagesStack = () => (
  <SectionStack title={t('messages:header.title')}>
    <Stack.Screen name="[messageId]" options={{ title: t('messageDetails:header.title') }} />
  </SectionStack>
);
