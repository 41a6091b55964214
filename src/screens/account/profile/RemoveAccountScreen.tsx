/*
 * Asks once more before the account is removed. Cancelling goes back, and confirming starts the
 * removal in the user store, whose loading state decides what the switcher shows. The screen
 * itself doesn't navigate after a removal, so whatever follows has to come from the store's side.
 */
import { useRouter } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { CircleWithIcon } from '@/ui/components/pictures/CircleWithIcon';
import { useTheme } from '@/ui/theme/ThemeProvider';

export const RemoveAccountScreen = observer(function RemoveAccountScreen() {
  const { userStore } = useStores();
  const { white } = useTheme().color;
  const router = useRouter();
  // Trying again after a failure doesn't repeat the removal. It only calls the store's reset of
  // the loading state, so another attempt takes another press of the confirm button. Keep it so: a
  // removal should follow only from that button.
  return (
    <LoadingStateSwitcher
      loadingState={userStore.removeAccountLoadingState}
      tryAgainCallback={() => userStore.resetRemoveAccountLoadingState()}
    >
      <View style={{ flex: 1, backgroundColor: white }}>
        <ScrollView
          alwaysBounceVertical={false}
          contentContainerStyle={{ flexGrow: 1, justifyContent: 'center', padding: 24 }}
        >
          <CircleWithIcon
            icon="icon_remove_account"
            title={t('removeAccount:removalQuestion.text')}
            subtitle={t('removeAccount:description.text')}
            secondSubtitle={t('removeAccount:mailboxInformation.text')}
            secondSubtitleStyle={{ textAlign: 'center' }}
          />
        </ScrollView>
        <BottomBar>
          <Button title={t('removeAccount:cancelButton.title')} style={{ flex: 1 }} onPress={() => router.back()} />
          <Button
            type="outline"
            title={t('removeAccount:confirmButton.title')}
            style={{ width: 'auto' }}
            onPress={() => void userStore.removeAccount()}
          />
        </BottomBar>
      </View>
    </LoadingStateSwitcher>
  );
});
