import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/t';
import type { Message } from '@/stores/user/Message';
import { useStores } from '@/stores/useStores';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { PullToRefresh } from '@/ui/components/displays/PullToRefresh';
import { CircleWithIcon } from '@/ui/components/pictures/CircleWithIcon';
import { MessagesListItem } from './MessagesListItem';

export const MessagesScreen = observer(function MessagesScreen() {
  const { userStore } = useStores();
  const { bottom } = useSafeAreaInsets();
  const [isRefreshing, setIsRefreshing] = useState(false);
  useEffect(() => void userStore.fetchMessages(), [userStore]);
  const refresh = async () => {
    setIsRefreshing(true);
    await userStore.fetchMessages();
    setIsRefreshing(false);
  };
  return (
    // After a failure an empty list must not look as if there were none.
    <LoadingStateSwitcher
      loadingState={userStore.fetchMessagesLoadingState}
      tryAgainCallback={userStore.messages.length ? undefined : () => void userStore.fetchMessages()}
    >
      <FlatList
        data={userStore.messages}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderMessage}
        contentContainerStyle={{ flexGrow: 1, padding: 16, paddingBottom: 16 + bottom }}
        ItemSeparatorComponent={Gap}
        ListEmptyComponent={MessagesEmptyList}
        refreshControl={<PullToRefresh refreshing={isRefreshing} onRefresh={() => void refresh()} />}
      />
    </LoadingStateSwitcher>
  );
});

const renderMessage = ({ item }: { item: Message }) => <MessagesListItem message={item} />;

const Gap = () => <View style={{ height: 12 }} />;

const MessagesEmptyList = () => (
  <View style={{ flex: 1, justifyContent: 'center' }}>
    <CircleWithIcon icon="icon_no_messages" title={t('messages:listEmpty.text')} />
  </View>
);
