import { useRouter } from 'expo-router';
import { t } from '@/i18n/t';
import { Icon } from '@/ui/components/pictures/Icon';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '../theme/ThemeProvider';

/** Stays visible on a picture that reaches below the header. */
export function HeaderCircleBackButton() {
  const { gray } = useTheme().color;
  const router = useRouter();
  return (
    <Touchable
      accessibilityLabel={t('common:headerBackButton.accessibilityLabel')}
      hitSlop={40}
      onPress={() => router.back()}
      style={{
        width: 24,
        height: 24,
        borderRadius: 12,
        borderWidth: 1,
        borderColor: gray[200],
        backgroundColor: gray[100],
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      <Icon name="icon_arrow_left" size={16} />
    </Touchable>
  );
}
