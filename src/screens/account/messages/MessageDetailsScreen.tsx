import { Redirect, useLocalSearchParams } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { formatMoment } from '@/common/formatMoment';
import { LoadingState } from '@/common/LoadingState';
import { WebScreen } from '@/screens/shell/WebScreen';
import { useStores } from '@/stores/useStores';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { BodyNormal, CaptionNormal, H2 } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

export const MessageDetailsScreen = observer(function MessageDetailsScreen() {
  const { userStore } = useStores();
  const { gray } = useTheme().color;
  const { messageId } = useLocalSearchParams<{ messageId: string }>();
  const message = userStore.getMessageById(messageId);
  const isKnown = message !== undefined;
  const moment = formatMoment(message?.createdAt?.value);
  /** The person may come by a link, before any message is here. */
  const [hasLooked, setHasLooked] = useState(isKnown);
  useEffect(() => {
    if (!hasLooked) void userStore.fetchMessages().then(() => setHasLooked(true));
  }, [hasLooked, userStore]);

  const { fetchMessagesLoadingState } = userStore;
  if (!isKnown && hasLooked && fetchMessagesLoadingState === LoadingState.DONE) return <Redirect href="/messages" />;
  return (
    <LoadingStateSwitcher
      loadingState={isKnown || hasLooked ? fetchMessagesLoadingState : LoadingState.LOADING}
      tryAgainCallback={isKnown ? undefined : () => void userStore.fetchMessages()}
    >
      {message ? (
        <View style={{ padding: 16, gap: 8, borderBottomWidth: 1, borderBottomColor: gray[200] }}>
          <H2 role="heading">{message.title}</H2>
          {moment ? <CaptionNormal style={{ color: gray[400] }}>{moment}</CaptionNormal> : null}
          {message.description ? <BodyNormal>{message.description}</BodyNormal> : null}
        </View>
      ) : null}
      {message?.content ? <WebScreen uri={message.content} /> : null}
    </LoadingStateSwitcher>
  );
});
