import { setStringAsync } from 'expo-clipboard';
import { View } from 'react-native';
import { t } from '@/i18n/t';
import { toast } from '@/platform/toast';
import { Icon } from '@/ui/components/pictures/Icon';
import { Touchable } from '@/ui/components/touch/Touchable';
import { BodySmallBold } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** A code to cut out: a tap copies it. */
export function HtmlPromoCode({ promoCode }: { promoCode: string }) {
  const { color, radius } = useTheme();

  const copy = async () => {
    try {
      await setStringAsync(promoCode);
    } catch {
      // The system may refuse; then nothing may claim that the code was copied.
      return;
    }
    toast.show({ type: 'success', text1: t('productCard:promoCodeCopied.text', { promoCode }) });
  };

  return (
    <View style={{ flexDirection: 'row', alignItems: 'center' }}>
      <Touchable
        accessibilityLabel={t('productCard:promoCodeCopyButton.accessibilityLabel', { promoCode })}
        onPress={() => void copy()}
        style={{
          borderWidth: 1.25,
          borderStyle: 'dotted',
          borderColor: color.brand[300],
          borderRadius: radius[1],
          paddingVertical: 6,
          paddingLeft: 12,
          paddingRight: 14,
        }}
      >
        <BodySmallBold style={{ color: color.brand[300] }}>{promoCode}</BodySmallBold>
      </Touchable>
      <View style={{ marginLeft: -8, backgroundColor: color.white, pointerEvents: 'none' }}>
        <Icon name="icon_scissors" size={16} color={color.brand[300]} />
      </View>
    </View>
  );
}
