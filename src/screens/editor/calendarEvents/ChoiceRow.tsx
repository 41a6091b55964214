/*
 * Draws a titled row of small pictures that scrolls sideways and acts as a radio group. It keeps
 * no choice of its own: the value comes from the caller and is compared with each entry, and a
 * press hands the entry to onChange. The new choice shows once the caller passes it back as the
 * value.
 */
import { type ReactNode, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useAnimatedSelectionStyle } from '@/ui/components/controls/useAnimatedSelectionStyle';
import { BodyBold } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useMouseScroll } from '@/ui/components/touch/useMouseScroll';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface ChoiceRowProps<Value extends string> {
  title: string;
  /**
   * They are the keys of the drawn choices too, so none may occur twice.
   */
  values: readonly Value[];
  /**
   * Wider than the offered values: a string that is not among them leaves all choices unmarked.
   */
  value: string;
  onChange: (value: Value) => void;
  /**
   * Gives the label for screen readers, as the choice shows just a picture.
   */
  nameValue: (value: Value) => string;
  /** Draws what is chosen, 16 points large. */
  renderValue: (value: Value) => ReactNode;
}

/** One of several small pictures. */
export function ChoiceRow<Value extends string>({
  title,
  values,
  value,
  onChange,
  nameValue,
  renderValue,
}: ChoiceRowProps<Value>) {
  const scroller = useRef<ScrollView>(null);
  useMouseScroll(scroller);
  return (
    <View role="radiogroup" aria-label={title} style={{ gap: 12 }}>
      <BodyBold style={{ paddingHorizontal: 20 }}>{title}</BodyBold>
      <ScrollView
        ref={scroller}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={{ gap: 8, paddingHorizontal: 20, paddingBottom: 4 }}
      >
        {values.map((choice) => (
          <Choice key={choice} name={nameValue(choice)} isSelected={choice === value} onPress={() => onChange(choice)}>
            {renderValue(choice)}
          </Choice>
        ))}
      </ScrollView>
    </View>
  );
}

interface ChoiceProps {
  name: string;
  isSelected: boolean;
  onPress: () => void;
  children: ReactNode;
}

/**
 * A component of its own because it calls hooks: called directly in the map above, their number
 * would change with the number of values.
 */
function Choice({ name, isSelected, onPress, children }: ChoiceProps) {
  const style = useAnimatedSelectionStyle(isSelected);
  return (
    <Touchable role="radio" accessibilityLabel={name} aria-checked={isSelected} onPress={onPress}>
      <Animated.View
        style={[
          {
            width: 48,
            height: 48,
            alignItems: 'center',
            justifyContent: 'center',
            borderWidth: 1.5,
            borderRadius: useTheme().radius[2],
          },
          style,
        ]}
      >
        {children}
      </Animated.View>
    </Touchable>
  );
}
