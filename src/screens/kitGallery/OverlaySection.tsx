/*
 * Lets a developer raise bottom sheets, a tutorial and toasts by pressing buttons, with sample
 * content from the constants at the top. Sheets are opened through refs, and the data handed over
 * on opening decides what they show. The tutorial is driven by a number in state instead. Toasts
 * are both drawn in place and raised through the app's own `toast`.
 */
import { useRef, useState } from 'react';
import { toast, type ToastType } from '@/platform/toast';
import { Button } from '@/ui/components/controls/Button';
import { DataBottomSheet, type DataBottomSheetHandle } from '@/ui/components/sheets/DataBottomSheet';
import { PhotoSelectionTutorialSlide, type TutorialSlide } from '@/ui/components/displays/PhotoSelectionTutorialSlide';
import { TextInput } from '@/ui/components/inputs/TextInput';
import { ToastView } from '@/ui/components/displays/ToastHost';
import { Tutorial } from '@/ui/components/displays/Tutorial';
import { BodyNormal } from '@/ui/components/text/Typography';
import { View } from 'react-native';
import { Example, Row, Section } from './Section';

/**
 * Gives a button the width of its content, so that several can share one row.
 */
const narrow = { width: 'auto' } as const;
/**
 * The record type asks for a text for each toast type, so a new type doesn't compile until it has
 * one here. Its keys then produce both the drawn toast and the button.
 */
const toasts: Record<ToastType, string> = {
  info: 'The link was copied.',
  warning: 'Choose at least 20 photos: 4 are missing.',
  error: 'The promo code has expired. Please check the terms of the campaign or try another code.',
  success: 'The promo code was added.',
};
/**
 * Tutorials takes these from the front, so the one-step tutorial shows only the first.
 */
const slides: TutorialSlide[] = [
  { icon: 'icon_long_press', title: 'Select photos', description: 'Hold a photo to order several copies of it.' },
  { icon: 'icon_multiselect', title: 'Select many at once', description: 'Slide your finger along the photos.' },
  { icon: 'icon_change_order', title: 'Change the order', description: 'Hold a page and drag it to its new place.' },
];

/**
 * The margin of -20 around a drawn toast undoes the side padding of Section, so that the toast
 * spans the full width. If that padding changes, this has to change with it.
 */
export const OverlaySection = () => (
  <Section title="Sheets, tutorial and toasts">
    <Sheets />
    <Tutorials />
    <Example name="Toasts: press to raise one">
      {(Object.keys(toasts) as ToastType[]).map((type) => (
        <View key={type} style={{ marginHorizontal: -20 }}>
          <ToastView message={{ type, text1: toasts[type] }} />
        </View>
      ))}
      <Row>
        {(Object.keys(toasts) as ToastType[]).map((type) => (
          <Button
            key={type}
            size="small"
            style={narrow}
            type="outline"
            title={type}
            onPress={() => toast.show({ type, text1: toasts[type] })}
          />
        ))}
      </Row>
    </Example>
  </Section>
);

/**
 * The number given to `presentWithData` reaches both `title` and `renderContent`: 3 gives "3
 * pages" and the rows Page 1 to Page 3, while 60 gives a list that is long enough to try
 * scrolling.
 */
function Sheets() {
  const sheet = useRef<DataBottomSheetHandle<number>>(null);
  const form = useRef<DataBottomSheetHandle<null>>(null);
  // Opened from a button inside the form sheet, but rendered beside it and not within its content.
  // With `stackBehavior="push"` it goes on top of the form, which is there again after closing.
  const upper = useRef<DataBottomSheetHandle<null>>(null);
  return (
    <Example name="DataBottomSheet">
      <Row>
        <Button size="small" style={narrow} title="Short sheet" onPress={() => sheet.current?.presentWithData(3)} />
        <Button size="small" style={narrow} title="Long sheet" onPress={() => sheet.current?.presentWithData(60)} />
        <Button size="small" style={narrow} title="With a field" onPress={() => form.current?.presentWithData(null)} />
      </Row>
      <DataBottomSheet<null>
        ref={upper}
        stackBehavior="push"
        title="Above the other"
        renderContent={() => (
          <BodyNormal style={{ padding: 20 }}>Close it, and the one below is there again.</BodyNormal>
        )}
      />
      <DataBottomSheet<number>
        ref={sheet}
        withScroll
        title={(count) => `${count} pages`}
        maxDynamicContentSize={560}
        renderContent={(count) =>
          Array.from({ length: count }, (_, index) => (
            <BodyNormal key={index} style={{ paddingHorizontal: 20, paddingVertical: 12 }}>
              Page {index + 1}
            </BodyNormal>
          ))
        }
      />
      <DataBottomSheet<null>
        ref={form}
        title="Edit text"
        renderContent={() => (
          <View style={{ paddingHorizontal: 20 }}>
            <TextInput placeholder="Text" useBottomSheetTextInput />
            <Button
              size="small"
              type="outline"
              style={{ marginTop: 16 }}
              title="A sheet above this one"
              onPress={() => upper.current?.presentWithData(null)}
            />
          </View>
        )}
      />
    </Example>
  );
}

function Tutorials() {
  // One number holds both the length of the tutorial and whether it is visible; 0 means closed.
  // Pressing "Three steps" sets 3, which passes all three slides and shows the checkbox; 1 passes
  // a single slide without it. As the number is also the key, each change mounts a new Tutorial,
  // so none starts at the step where an earlier one ended.
  const [steps, setSteps] = useState(0);
  return (
    <Example name="Tutorial">
      <Row>
        <Button size="small" style={narrow} title="Three steps" onPress={() => setSteps(3)} />
        <Button size="small" style={narrow} title="One step" onPress={() => setSteps(1)} />
      </Row>
      <Tutorial
        key={steps}
        steps={slides.slice(0, steps)}
        visible={steps > 0}
        showDoNotShowAgainCheckbox={steps === 3}
        onComplete={() => setSteps(0)}
        renderSlide={(slide) => <PhotoSelectionTutorialSlide slide={slide} />}
      />
    </Example>
  );
}
