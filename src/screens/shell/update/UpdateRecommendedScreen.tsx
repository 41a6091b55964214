import { View } from 'react-native';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { AppUpdateState } from '@/stores/appVersion/AppUpdateState';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { BodyNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { UpdateMessage } from './UpdateMessage';
import { useUpdateRequest } from './useUpdateRequest';

export function UpdateRecommendedScreen() {
  const { appVersionStore, configStore } = useStores();
  const { white } = useTheme().color;
  if (!useUpdateRequest(AppUpdateState.UPDATE_RECOMMENDED)) return null;

  const skip = () => {
    appVersionStore.markAsSkipped();
    router.dismissTo('/');
  };
  const update = async () => {
    await appVersionStore.goToAppStore();
    // The person goes on with this build for now, so what waits for the first screen must not wait longer.
    configStore.markMainNavigatorAsReady();
    router.dismissTo('/');
  };
  return (
    <View style={{ flex: 1, backgroundColor: white }}>
      <UpdateMessage title={t('updateRecommended:title.text')}>
        <BodyNormal style={{ textAlign: 'center' }}>{t('updateRecommended:description.text')}</BodyNormal>
      </UpdateMessage>
      <BottomBar>
        <Button
          type="outline"
          title={t('updateRecommended:skipButton.title')}
          style={{ width: 'auto', flexShrink: 0 }}
          onPress={skip}
        />
        <Button title={t('updateRecommended:updateButton.title')} style={{ flex: 1 }} onPress={() => void update()} />
      </BottomBar>
    </View>
  );
}
