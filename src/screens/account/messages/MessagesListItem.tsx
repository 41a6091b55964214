import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { formatMoment } from '@/common/formatMoment';
import type { Message } from '@/stores/user/Message';
import { GrayIcon } from '@/ui/components/pictures/GrayIcon';
import { BodyBold, BodySmallNormal, CaptionNormal } from '@/ui/components/text/Typography';
import { TouchableLink } from '@/ui/navigation/TouchableLink';
import { useTheme } from '@/ui/theme/ThemeProvider';

export const MessagesListItem = observer(function MessagesListItem({ message }: { message: Message }) {
  const { color, radius } = useTheme();
  const { id, title, description, createdAt, isRead } = message;
  const moment = formatMoment(createdAt?.value);
  const marker = isRead
    ? { borderColor: color.gray[300] }
    : { borderColor: color.brand[100], backgroundColor: color.brand[100] };
  return (
    <TouchableLink
      href={`/messages/${id}`}
      accessibilityLabel={[title, description, moment].filter(Boolean).join(', ')}
      onPress={() => message.markAsRead()}
      style={{
        gap: 8,
        padding: 16,
        borderWidth: 1,
        borderColor: color.gray[200],
        borderRadius: radius[2],
        opacity: isRead ? 0.5 : 1,
      }}
    >
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
        <View style={[{ width: 12, height: 12, borderRadius: 6, borderWidth: 2 }, marker]} />
        <BodyBold numberOfLines={1} style={{ flex: 1 }}>
          {title}
        </BodyBold>
      </View>
      {description ? <BodySmallNormal numberOfLines={2}>{description}</BodySmallNormal> : null}
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}>
        <CaptionNormal style={{ color: color.gray[400] }}>{moment}</CaptionNormal>
        <GrayIcon source="icon_arrow_right" size={20} />
      </View>
    </TouchableLink>
  );
});
