import { useState } from 'react';
import Animated, { useSharedValue } from 'react-native-reanimated';
import { View } from 'react-native';
import { toast } from '@/platform/toast';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { Carousel } from '@/ui/components/carousel/Carousel';
import { CarouselPagerIndicator } from '@/ui/components/carousel/CarouselPagerIndicator';
import { Check } from '@/ui/components/controls/Check';
import { Checkbox } from '@/ui/components/controls/Checkbox';
import { Counter } from '@/ui/components/controls/Counter';
import { ImageButton } from '@/ui/components/controls/ImageButton';
import { PriceText } from '@/ui/components/text/PriceText';
import { SwipeableRow } from '@/ui/components/touch/SwipeableRow';
import { Touchable } from '@/ui/components/touch/Touchable';
import { BodyNormal } from '@/ui/components/text/Typography';
import { useAnimatedSelectionStyle } from '@/ui/components/controls/useAnimatedSelectionStyle';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Example, Row, Section } from './Section';

const price = { formattedPrice: '89,90 zł', getFormattedPercentageOffNewPrice: () => '-25%' };
const strikePrice = { formattedPrice: '119,90 zł', getFormattedPercentageOffNewPrice: () => '-25%' };

export const ControlSection = () => (
  <Section title="Small controls">
    <Checkboxes />
    <Counters />
    <Example name="PriceText">
      <Row>
        <PriceText size="small" priceOption={{ price }} />
        <PriceText priceOption={{ price, strikePrice }} shouldShowFromPrefix />
        <PriceText size="large" priceOption={{ price, strikePrice }} shouldHidePiece revert />
      </Row>
    </Example>
    <Example name="ImageButton: usual, disabled">
      <Row>
        <ImageButton source="icon_image_rotate" accessibilityLabel="Turn" isHaptic />
        <ImageButton source="icon_image_rotate" accessibilityLabel="Turn" disabled />
      </Row>
    </Example>
    <Example name="SwipeableRow: draw it to the left">
      <SwipeableRow
        action={{
          icon: 'icon_trash',
          accessibilityLabel: 'Remove',
          onPress: () => toast.show({ type: 'info', text1: 'Removed' }),
        }}
      >
        <View style={{ padding: 20, backgroundColor: '#FFFFFF' }}>
          <BodyNormal>Grandma’s birthday</BodyNormal>
        </View>
      </SwipeableRow>
    </Example>
    <SelectableCards />
    <Pager />
    <Example name="BottomBar">
      <View style={{ marginHorizontal: -20 }}>
        <BottomBar>
          <Button title="Weiterbearbeiten" style={{ flex: 1.5 }} />
          <Button title="Verwerfen" type="outline" style={{ flex: 1 }} />
        </BottomBar>
      </View>
    </Example>
  </Section>
);

function Checkboxes() {
  const [checked, setChecked] = useState(true);
  return (
    <Example name="Checkbox and Check">
      <Row>
        <Checkbox accessibilityLabel="Accept" checked={checked} onChange={setChecked} />
        <Checkbox accessibilityLabel="Accept" checked={!checked} onChange={(next) => setChecked(!next)} />
        <Checkbox accessibilityLabel="Accept" checked disabled onChange={setChecked} />
        <Checkbox accessibilityLabel="Accept" disabled onChange={setChecked} />
        <Check selected />
        <Check />
      </Row>
    </Example>
  );
}

function Counters() {
  const [count, setCount] = useState(3);
  const labels = { plusAccessibilityLabel: 'More', minusAccessibilityLabel: 'Fewer' };
  const steps = { onPlusPress: () => setCount(count + 1), onMinusPress: () => setCount(count - 1) };
  return (
    <Example name="Counter: hold a button to go on">
      <Row>
        <Counter count={count} enableRecursiveTouch {...steps} {...labels} />
        <Counter count={1} {...labels} />
        <Counter count="mixed" {...labels} />
      </Row>
    </Example>
  );
}

function SelectableCards() {
  const [selected, setSelected] = useState(0);
  return (
    <Example name="useAnimatedSelectionStyle">
      <Row>
        {['Matt', 'Glossy', 'Silk'].map((name, index) => (
          <SelectableCard key={name} name={name} selected={selected === index} onPress={() => setSelected(index)} />
        ))}
      </Row>
    </Example>
  );
}

function SelectableCard({ name, selected, onPress }: { name: string; selected: boolean; onPress: () => void }) {
  const style = useAnimatedSelectionStyle(selected);
  return (
    <Touchable accessibilityLabel={name} aria-selected={selected} onPress={onPress}>
      <Animated.View style={[{ borderWidth: 1.5, borderRadius: useTheme().radius[2], padding: 16 }, style]}>
        <BodyNormal>{name}</BodyNormal>
      </Animated.View>
    </Touchable>
  );
}

function Pager() {
  const progress = useSharedValue(0);
  const { color } = useTheme();
  return (
    <Example name="Carousel and CarouselPagerIndicator, looping">
      <Carousel
        items={[color.brand[100], color.brand[200], color.brand[300]]}
        loop
        width={280}
        height={80}
        progress={progress}
        renderItem={(item) => <View style={{ flex: 1, backgroundColor: item }} />}
      />
      <CarouselPagerIndicator count={3} progress={progress} loop />
      <View style={{ backgroundColor: color.gray[500], padding: 8 }}>
        <CarouselPagerIndicator count={3} progress={progress} loop variant="light" size="small" />
      </View>
    </Example>
  );
}
