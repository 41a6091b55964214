/*
 * Lets the user pick a day in a calendar and hands it over only when it is confirmed. The outer
 * component holds the modal and mounts the inner one just while `visible` is true, so a choice
 * that was not confirmed is forgotten at the next opening. Inside, a press on a day changes only
 * local state; the confirm button passes that state to `onConfirm`, while the cancel button, the
 * backdrop and the back button call `onCancel`. None of them closes the modal: the parent has to
 * set `visible` to false.
 */
import { useState } from 'react';
import { Modal, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import DateTimePicker from 'react-native-ui-datepicker';
import { t } from '@/i18n/t';
import { Button } from '@/ui/components/controls/Button';
import { Icon } from '@/ui/components/pictures/Icon';
import { H2 } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import type { ImageName } from '@/ui/icons/pictures';
import type { TextStyleName } from '@/ui/theme/AppTheme';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { markButtonAround, nameButtonAround } from './buttonAround';

interface DatePickerModalProps {
  visible: boolean;
  /**
   * Serves twice: as the heading, and as the name of the dialog for screen readers.
   */
  title: string;
  confirmButtonTitle: string;
  /**
   * Also the name of the backdrop, since a press there cancels as well.
   */
  cancelButtonTitle: string;
  /** Only days count, in local time. */
  date: Date;
  /**
   * Both limits go to the calendar as they are, and `date` is not checked against them here.
   */
  minDate?: Date;
  maxDate?: Date;
  /** A language code, such as "pl". */
  language: string;
  /**
   * Gets the very `date` object that was passed in if the user chose nothing else.
   */
  onConfirm: (date: Date) => void;
  /**
   * May come from the system as well, by the back button or Escape.
   */
  onCancel: () => void;
  /** Browsers have given the focus back by then. Android never calls it: there the calendar goes at once. */
  onGone?: () => void;
}

/** How many times as large texts may be on phones that enlarge them. A week has to fit the narrowest. */
const maxFontSizeMultiplier = 1.3;

/** A calendar over everything else, to choose a day from. */
export const DatePickerModal = ({ visible, onGone, ...props }: DatePickerModalProps) => (
  <Modal
    transparent
    animationType="fade"
    statusBarTranslucent
    aria-label={props.title}
    visible={visible}
    onRequestClose={props.onCancel}
    onDismiss={onGone}
  >
    {visible ? <DatePicker {...props} /> : null}
  </Modal>
);

/**
 * Mounted afresh for each opening. That is what resets the choice, since the state below takes
 * `firstDate` only at its first drawing; a `date` that changes while the calendar is open has no
 * effect.
 */
function DatePicker({
  title,
  confirmButtonTitle,
  cancelButtonTitle,
  date: firstDate,
  minDate,
  maxDate,
  language,
  onConfirm,
  onCancel,
}: Omit<DatePickerModalProps, 'visible' | 'onGone'>) {
  const { color, radius, text, button } = useTheme();
  // The phone multiplies font sizes by this, so `limited` shrinks them beforehand. At a scale of 2
  // a size of 16 becomes 16 * 1.3 / 2 = 10.4, which is shown as 20.8, or 1.3 times 16. Up to a
  // scale of 1.3 the factor is 1 and the size is left alone.
  const { fontScale } = useWindowDimensions();
  // The library's texts take a style and no limit.
  const limited = (name: TextStyleName) => ({
    ...text[name],
    fontSize: text[name].fontSize * Math.min(1, maxFontSizeMultiplier / fontScale),
  });
  // The day marked so far. A change that comes without a date is ignored, so there is a day to
  // confirm at any time. The calendar's own date value is turned into a plain `Date` before it is
  // kept.
  const [date, setDate] = useState(firstDate);
  // Shared by days, months and years, as are the styles below, so that the calendar's three views
  // look alike.
  const day = { borderRadius: radius[2] };
  const selected = { backgroundColor: color.brand[100] };
  // On the brand colour the label takes the text colour of the primary button.
  const selectedLabel = { color: button.primary.text.color };
  // Used in two places: the day labels drawn here set it themselves, the other labels get it
  // through `styles`.
  const disabledLabel = { color: color.gray[200] };
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20 }}>
      <Touchable
        accessibilityLabel={cancelButtonTitle}
        tabIndex={-1}
        pressedOpacity={1}
        onPress={onCancel}
        style={[StyleSheet.absoluteFill, { backgroundColor: 'rgba(0, 0, 0, 0.35)' }]}
      />
      <View
        style={{
          flexShrink: 1,
          width: '100%',
          maxWidth: 360,
          gap: 16,
          padding: 20,
          borderRadius: radius[2],
          backgroundColor: color.white,
        }}
      >
        <H2 role="heading" maxFontSizeMultiplier={maxFontSizeMultiplier} style={{ textAlign: 'center' }}>
          {title}
        </H2>
        {/* A phone that lies on its side has no room for all weeks. */}
        <ScrollView alwaysBounceVertical={false} style={{ flexGrow: 0 }}>
          <DateTimePicker
            mode="single"
            date={date}
            minDate={minDate}
            maxDate={maxDate}
            locale={language}
            firstDayOfWeek={1}
            onChange={({ date: next }) => next && setDate(new Date(next.valueOf()))}
            components={{
              IconPrev: <Arrow icon="icon_arrow_left" label={t('earlier.accessibilityLabel')} />,
              IconNext: <Arrow icon="icon_arrow_right" label={t('later.accessibilityLabel')} />,
              // Draws the label itself to have a view from which the library's button around it
              // can be marked as selected or disabled. The ref is a new function at every drawing,
              // so React calls it again and the marks follow the state. Since the label is drawn
              // here, its font and colours have to be set here too. Later styles win: a day that
              // is both selected and disabled has the bold font and the disabled colour.
              Day: ({ text: number, isSelected, isDisabled }) => (
                <View>
                  <Text
                    ref={(view) => markButtonAround(view, { selected: isSelected, disabled: isDisabled })}
                    style={[
                      limited(isSelected ? 'bodyBold' : 'bodyNormal'),
                      isSelected && selectedLabel,
                      isDisabled && disabledLabel,
                    ]}
                  >
                    {number}
                  </Text>
                </View>
              ),
            }}
            styles={{
              month_selector_label: limited('bodyBold'),
              year_selector_label: limited('bodyBold'),
              weekday_label: { ...limited('captionNormal'), color: color.gray[400] },
              day,
              month: day,
              month_label: limited('bodyNormal'),
              year: day,
              year_label: limited('bodyNormal'),
              today: { borderWidth: 1, borderColor: color.gray[200] },
              selected,
              selected_month: selected,
              selected_month_label: selectedLabel,
              selected_year: selected,
              selected_year_label: selectedLabel,
              disabled_label: disabledLabel,
            }}
          />
        </ScrollView>
        <View style={{ flexDirection: 'row', gap: 16 }}>
          <Button type="outline" title={cancelButtonTitle} numberOfLines={2} onPress={onCancel} style={{ flex: 1 }} />
          <Button title={confirmButtonTitle} numberOfLines={2} onPress={() => onConfirm(date)} style={{ flex: 1 }} />
        </View>
      </View>
    </View>
  );
}

/** The library says "Prev" and "Next" in every language. */
const Arrow = ({ icon, label }: { icon: ImageName; label: string }) => (
  <View ref={(view) => nameButtonAround(view, label)}>
    <Icon name={icon} />
  </View>
);
