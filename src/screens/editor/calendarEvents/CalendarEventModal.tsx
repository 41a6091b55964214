/*
 * Shows the form for one calendar event, new or existing, and writes the result to the
 * presentation. The form's starting values come from the event or from defaults, and each input
 * reads and changes one field through its controller. Submitting checks the schema first and then
 * updates the event or adds a new one. Until then the changes live in the form alone, so closing
 * it drops them.
 */
import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { useController } from 'react-hook-form';
import { View } from 'react-native';
import { z } from 'zod';
import { CalendarEventMarkerType } from '@/editor/kinds/CalendarEventMarkerType';
import type { CalendarEvent } from '@/editor/presentation/CalendarEvent';
import { t } from '@/i18n/t';
import { CalendarUtil } from '@/screens/editor/slide/CalendarUtil';
import { useSchemaForm } from '@/screens/form/useSchemaForm';
import { RegionConfig } from '@/services/config/RegionConfig';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { DatePickerModal } from '@/ui/components/inputs/DatePickerModal';
import { TextInput } from '@/ui/components/inputs/TextInput';
import { CaptionNormal } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import { CalendarEventColorSelector } from './CalendarEventColorSelector';
import { CalendarEventMarkerTypeSelector } from './CalendarEventMarkerTypeSelector';
import { CalendarEventsUtil } from './CalendarEventsUtil';

interface CalendarEventModalProps {
  /** Null for a new one. */
  calendarEvent: CalendarEvent | null;
  onClose: () => void;
}

/**
 * Counted in UTF-16 units, as slice and length do, so an emoji takes two or more. The counter
 * below the field counts the same way.
 */
const maxTextLength = 30;

/** Without half a character at its end. */
const cutText = (text: string) => text.slice(0, maxTextLength).replace(/\p{Surrogate}$/u, '');

/**
 * Compares year, month and day in local time and ignores the hour, so a date at 14:00 still meets
 * one at midnight of the same day.
 */
const isSameDay = (event: CalendarEvent, date: Date) => event.date.toDateString() === date.toDateString();

/**
 * The date rule refuses the day of each event in the list. The caller must therefore leave out the
 * event that is being edited, or its own day would be refused.
 */
function createSchema(otherEvents: readonly CalendarEvent[]) {
  return z.object({
    text: z.string().min(1, t('calendarEvents:textInput.errorMessage.require')),
    date: z.date().refine((date) => !otherEvents.some((event) => isSameDay(event, date)), {
      error: t('calendarEvents:dateInput.errorMessage.alreadyUsed'),
    }),
    // Events made elsewhere may have none of these.
    marker: z.enum(CalendarEventMarkerType),
    color: z.string(),
  });
}

/** The form of an event. */
export const CalendarEventModal = observer(function CalendarEventModal({
  calendarEvent,
  onClose,
}: CalendarEventModalProps) {
  const { editorStore, regionStore } = useStores();
  const { presentation, attributes } = editorStore;
  const calendarEvents = presentation?.calendarEvents;
  // The edited event is left out by identity and may keep its day. For a new one calendarEvent is
  // null, so all events stay in the comparison.
  const schema = useMemo(
    () => createSchema(calendarEvents?.filter((event) => event !== calendarEvent) ?? []),
    [calendarEvents, calendarEvent],
  );
  // For a calendar that starts in March 2027 these are 1 March 2027 and 29 February 2028. A new
  // event begins on the first, and both are the limits of the picker.
  const { first, last } = CalendarEventsUtil.getDateRange(CalendarUtil.getStartingMonth(attributes));
  // A colour outside the offered ones survives an edit: the schema takes any string, and the field
  // changes only when another colour is chosen.
  const { control, submit } = useSchemaForm({
    schema,
    defaultValues: {
      text: calendarEvent?.text ?? '',
      date: calendarEvent?.date ?? first,
      marker: calendarEvent?.type ?? CalendarEventMarkerType.ANNIVERSARY,
      color: calendarEvent?.decoratorColor ?? CalendarEventsUtil.AVAILABLE_COLORS[0],
    },
    async onSubmit({ text, date, marker: type, color: decoratorColor }) {
      // getMonth counts from 0 while events count from 1, so a day in March gives 2 and is stored
      // as 3. The local getters match the range, whose days are local midnights.
      const day = { year: date.getFullYear(), month: date.getMonth() + 1, day: date.getDate() };
      const fields = { text, ...day, decoratorColor, type };
      if (calendarEvent) calendarEvent.update(fields);
      else presentation?.addCalendarEvent(fields);
      // Comes last, so if saving throws, the form stays open with what was typed.
      onClose();
    },
  });
  // The inputs take a value and a callback, so each field is joined to its input by a controller.
  const text = useController({ control, name: 'text' });
  const date = useController({ control, name: 'date' });
  const marker = useController({ control, name: 'marker' });
  const color = useController({ control, name: 'color' });
  const [isPickingDate, setIsPickingDate] = useState(false);
  // Serves as the text of the read-only date field and as part of the label of the touchable
  // around it.
  const shownDate = CalendarEventsUtil.formatDate(date.field.value, regionStore.activeRegion);
  // The closure holds the event, so it can still be deleted after onClose has run. The button that
  // calls this is drawn for existing events only.
  const remove = () => {
    onClose();
    if (calendarEvent) presentation?.deleteCalendarEvent(calendarEvent);
  };

  // The date field takes no pointer events itself: a press goes to the touchable around it and
  // opens the picker. The return key of the name field opens the same picker, so name and date can
  // be filled in one after the other. The counter gives way to the name's error, as both use the
  // same line.
  return (
    <View style={{ gap: 16 }}>
      <View style={{ gap: 8, paddingHorizontal: 20 }}>
        <View>
          <TextInput
            ref={text.field.ref}
            useBottomSheetTextInput
            placeholder={t('calendarEvents:textInput.placeholder')}
            value={text.field.value}
            onChangeText={(typed) => text.field.onChange(cutText(typed))}
            onBlur={text.field.onBlur}
            withValidation
            errorMessage={text.fieldState.error?.message}
            returnKeyType="next"
            onSubmitEditing={() => setIsPickingDate(true)}
          />
          {text.fieldState.error ? null : (
            // In the line that the field keeps for its error.
            <CaptionNormal style={{ position: 'absolute', right: 0, bottom: 0 }}>
              {t('calendarEvents:charactersCounter.text', { current: text.field.value.length, max: maxTextLength })}
            </CaptionNormal>
          )}
        </View>
        <Touchable
          accessibilityLabel={`${t('calendarEvents:dateInput.placeholder')}: ${shownDate}`}
          onPress={() => setIsPickingDate(true)}
        >
          <View style={{ pointerEvents: 'none' }}>
            <TextInput
              readOnly
              tabIndex={-1}
              hideCheckMark
              placeholder={t('calendarEvents:dateInput.placeholder')}
              value={shownDate}
              withValidation
              errorMessage={date.fieldState.error?.message}
            />
          </View>
        </Touchable>
      </View>
      <CalendarEventMarkerTypeSelector value={marker.field.value} onChange={marker.field.onChange} />
      <CalendarEventColorSelector value={color.field.value} onChange={color.field.onChange} />
      <BottomBar>
        {calendarEvent ? (
          <>
            <Button
              type="outline"
              title={t('calendarEvents:removeEventButton.title')}
              numberOfLines={2}
              onPress={remove}
              style={{ flex: 2 }}
            />
            <Button title={t('calendarEvents:applyButton.title')} onPress={submit} style={{ flex: 1 }} />
          </>
        ) : (
          <Button leftIcon="add" title={t('calendarEvents:addButton.title')} onPress={submit} style={{ flex: 1 }} />
        )}
      </BottomBar>
      <DatePickerModal
        visible={isPickingDate}
        title={t('calendarEvents:eventDatePicker.title')}
        confirmButtonTitle={t('calendarEvents:eventDatePicker.confirmButton')}
        cancelButtonTitle={t('calendarEvents:eventDatePicker.cancelButton')}
        date={date.field.value}
        minDate={first}
        maxDate={last}
        language={RegionConfig.language}
        onConfirm={(day) => {
          // A day reaches the form only when it is confirmed; cancelling just hides the picker and
          // leaves the field as it was.
          setIsPickingDate(false);
          date.field.onChange(day);
        }}
        onCancel={() => setIsPickingDate(false)}
      />
    </View>
  );
});
