import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CalendarEvent } from '@/editor/presentation/CalendarEvent';
import { t } from '@/i18n/t';
import { CalendarEventMarker } from '@/screens/editor/slide/CalendarEventMarker';
import { useStores } from '@/stores/useStores';
import { GrayIcon } from '@/ui/components/pictures/GrayIcon';
import { BodyBold, CaptionNormal } from '@/ui/components/text/Typography';
import { pauseTouch } from '@/ui/components/touch/pauseTouch';
import { SwipeableRow } from '@/ui/components/touch/SwipeableRow';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CalendarEventsUtil } from './CalendarEventsUtil';

interface CalendarEventItemProps {
  calendarEvent: CalendarEvent;
  onPress: () => void;
}

/** An event in the list. Drawn to the left, it shows the way to be rid of it. */
export const CalendarEventItem = observer(function CalendarEventItem({
  calendarEvent,
  onPress,
}: CalendarEventItemProps) {
  const { editorStore, regionStore } = useStores();
  const { color, radius } = useTheme();
  const { type, decoratorColor, text, date } = calendarEvent;
  const day = CalendarEventsUtil.formatDate(date, regionStore.activeRegion);
  const frame = { borderWidth: 1, borderColor: color.gray[200] };
  return (
    <SwipeableRow
      action={{
        icon: 'icon_trash',
        accessibilityLabel: t('calendarEvents:removeEventButton.title'),
        onPress: () => {
          editorStore.presentation?.deleteCalendarEvent(calendarEvent);
          // The next one moves up under the finger.
          pauseTouch();
        },
      }}
      containerStyle={{ borderRadius: radius[2] }}
    >
      <Touchable
        accessibilityLabel={`${text}, ${day}`}
        onPress={onPress}
        pressedOpacity={1}
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          gap: 16,
          padding: 16,
          borderRadius: radius[2],
          backgroundColor: color.white,
          ...frame,
        }}
      >
        <View style={{ padding: 8, borderRadius: radius[1], ...frame }}>
          <CalendarEventMarker type={type} decoratorColor={decoratorColor} size={{ width: 16, height: 16 }} />
        </View>
        <View style={{ flex: 1, alignItems: 'flex-start', gap: 4 }}>
          <BodyBold numberOfLines={2}>{text}</BodyBold>
          <CaptionNormal
            style={{
              overflow: 'hidden',
              paddingHorizontal: 8,
              paddingVertical: 2,
              borderRadius: 10,
              backgroundColor: color.gray[100],
            }}
          >
            {day}
          </CaptionNormal>
        </View>
        <GrayIcon source="icon_arrow_right_long" size={24} />
      </Touchable>
    </SwipeableRow>
  );
});
