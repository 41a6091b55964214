import { useRouter } from 'expo-router';
import { ScrollView, View } from 'react-native';
import { t } from '@/i18n/t';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { CircleWithIcon } from '@/ui/components/pictures/CircleWithIcon';
import { useTheme } from '@/ui/theme/ThemeProvider';

export function ResetPasswordSuccessScreen() {
  const router = useRouter();
  return (
    <View style={{ flex: 1, backgroundColor: useTheme().color.white }}>
      <ScrollView contentContainerStyle={{ flexGrow: 1, justifyContent: 'center', padding: 20 }}>
        <CircleWithIcon
          icon="icon_paper_plane"
          title={t('resetPasswordSuccess:confirmationHeader.text')}
          subtitle={t('resetPasswordSuccess:confirmationDescription1.text')}
          secondSubtitle={t('resetPasswordSuccess:confirmationDescription2.text')}
          secondSubtitleStyle={{ textAlign: 'center' }}
        />
      </ScrollView>
      <BottomBar>
        <Button
          title={t('resetPasswordSuccess:confirmationButton.title')}
          style={{ flex: 1 }}
          // After a reload nothing stands below.
          onPress={() => (router.canDismiss() ? router.dismiss() : router.replace('/sign-in'))}
        />
      </BottomBar>
    </View>
  );
}
