import { View } from 'react-native';
import { t } from '@/i18n/t';
import { AppUpdateState } from '@/stores/appVersion/AppUpdateState';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { BodyNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { UpdateMessage } from './UpdateMessage';
import { useUpdateRequest } from './useUpdateRequest';

const centred = { textAlign: 'center' } as const;

/** Nothing leads away from here: the back end no longer serves this build. */
export function UpdateRequiredScreen() {
  const { appVersionStore } = useStores();
  const { white } = useTheme().color;
  if (!useUpdateRequest(AppUpdateState.UPDATE_REQUIRED)) return null;
  return (
    <View style={{ flex: 1, backgroundColor: white }}>
      <UpdateMessage title={t('updateRequired:title.text')}>
        <BodyNormal style={centred}>{t('updateRequired:description.text')}</BodyNormal>
        <BodyNormal style={centred}>{t('updateRequired:encourageDescription.text')}</BodyNormal>
      </UpdateMessage>
      <BottomBar>
        <Button
          title={t('updateRequired:updateButton.title')}
          style={{ flex: 1 }}
          onPress={() => void appVersionStore.goToAppStore()}
        />
      </BottomBar>
    </View>
  );
}
