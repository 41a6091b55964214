/*
 * Lists the user's events and opens the form for them in a bottom sheet. One sheet serves both
 * uses: presentWithData hands it an event to edit or null for a new one, and renderContent builds
 * the form from that. If the presentation holds no events, the form opens by itself.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import type { CalendarEvent } from '@/editor/presentation/CalendarEvent';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { DataBottomSheet, type DataBottomSheetHandle } from '@/ui/components/sheets/DataBottomSheet';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CalendarEventItem } from './CalendarEventItem';
import { CalendarEventModal } from './CalendarEventModal';

/** After an empty list has come up, in milliseconds. */
const openingDelay = 250;

/** The customer's own days in the calendar. */
export const CalendarEventsListScreen = observer(function CalendarEventsListScreen() {
  const { presentation } = useStores().editorStore;
  const events = presentation?.calendarEvents ?? [];
  const form = useRef<DataBottomSheetHandle<CalendarEvent | null>>(null);
  // Limits the opening by itself to once while the screen is mounted. Adding a first event and
  // deleting it again brings the count back to 0, and the form must not come up a second time.
  const hasOpenedByItself = useRef(false);
  const addButton = useRef<View>(null);

  const count = events.length;
  // The mark is set before the timer starts, so a change of the count during the delay can't start
  // another. If the screen is gone when the timer fires, both refs are empty and nothing happens.
  useEffect(() => {
    if (count > 0 || hasOpenedByItself.current) return;
    hasOpenedByItself.current = true;
    setTimeout(() => {
      // Where the keys go on once the form has closed.
      addButton.current?.focus();
      form.current?.presentWithData(null);
    }, openingDelay);
  }, [count]);

  // Rows are keyed by the event's id, so a row keeps its view when another one goes, and the
  // layout transition can move it to its new place.
  return (
    <View style={{ flex: 1, backgroundColor: useTheme().color.white }}>
      <ScrollView style={{ flex: 1 }} contentContainerStyle={{ gap: 20, padding: 20 }}>
        {events
          .filter(({ isUserEvent }) => isUserEvent)
          .map((event) => (
            <Animated.View key={event.id} layout={LinearTransition}>
              <CalendarEventItem calendarEvent={event} onPress={() => form.current?.presentWithData(event)} />
            </Animated.View>
          ))}
      </ScrollView>
      <BottomBar>
        <Button
          ref={addButton}
          leftIcon="add"
          title={t('calendarEvents:addEventButton.title')}
          onPress={() => form.current?.presentWithData(null)}
          style={{ flex: 1 }}
        />
      </BottomBar>
      <DataBottomSheet<CalendarEvent | null>
        ref={form}
        withScroll
        disableBottomInsets
        title={t('calendarEvents:bottomSheetHeader.title')}
        renderContent={(event) => <CalendarEventModal calendarEvent={event} onClose={() => form.current?.dismiss()} />}
      />
    </View>
  );
});
