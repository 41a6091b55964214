/*
 * Mounts the editor's three sheets side by side, each registered under its name with the kind of
 * data that it shows: a slide, texts or an attribute. A sheet turns its data into content through
 * one of the functions at the end. All open sheets are dismissed when the screen loses focus.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Slide } from '@/editor/presentation/Slide';
import type { Text } from '@/editor/presentation/Text';
import type { Attribute } from '@/editor/project/Attribute';
import { t } from '@/i18n/t';
import { BottomSheetRegisteredModals } from '@/screens/editor/slide/BottomSheetRegisteredModals';
import { DataBottomSheet } from '@/ui/components/sheets/DataBottomSheet';
import { openSheets } from '@/ui/components/sheets/openSheets';
import { PausedWhileLoading } from './PausedWhileLoading';
import { SimpleEditorSettingsBottomSheet } from './SimpleEditorSettingsBottomSheet';
import { SlideAttributeSelectorModal } from './SlideAttributeSelectorModal';
import { maxTextSheetHeight, TextEditorBottomSheet } from './TextEditorBottomSheet';
import { useRegisteredSheet } from './useRegisteredSheet';

const { SIMPLE_EDITOR_SETTINGS, TEXT_EDITOR, SLIDE_ATTRIBUTE_SELECTOR } = BottomSheetRegisteredModals;

/** The sheets that any part of the editor opens by name. They go when another screen covers the editor. */
export function EditorBottomSheet() {
  const settings = useRegisteredSheet<Slide>(SIMPLE_EDITOR_SETTINGS);
  const textEditor = useRegisteredSheet<readonly Text[]>(TEXT_EDITOR);
  const attributeSelector = useRegisteredSheet<Attribute>(SLIDE_ATTRIBUTE_SELECTOR);
  // The frame's height less the upper inset bounds the attribute sheet: with 800 and 44, its
  // content may grow to 756.
  const { height } = useSafeAreaFrame();
  const { top } = useSafeAreaInsets();
  // The effect does nothing on focus and returns the dismissal as its clean-up, which runs on blur
  // and on unmounting. The callback has to stay the same between drawings, or each new one would
  // run the clean-up and close a sheet that is in use.
  useFocusEffect(useCallback(() => () => openSheets.dismissAll(), []));
  return (
    <>
      <DataBottomSheet
        ref={settings}
        title={t('editor:simpleEditorOptionsBottomSheetTitle.text')}
        backdropOpacity={0.2}
        renderContent={showSettings}
      />
      <DataBottomSheet
        ref={textEditor}
        title={t('editor:editionBottomSheetTextEditor.title')}
        backdropOpacity={0.2}
        withScroll
        maxDynamicContentSize={maxTextSheetHeight}
        renderContent={showTexts}
      />
      <DataBottomSheet
        ref={attributeSelector}
        title={t('editor:slideAttributeSelectorHeader.text')}
        hideBackdrop
        stackBehavior="push"
        withScroll
        // Long lists end below the status bar, where the close button can be reached.
        maxDynamicContentSize={height - top}
        renderContent={showAttribute}
      />
    </>
  );
}

/**
 * These functions need nothing from the component, so they stand outside it and keep their
 * identity from one drawing to the next. They are read when the component draws, by which time the
 * module has run to its end.
 */
const showSettings = (slide: Slide) => <SimpleEditorSettingsBottomSheet slide={slide} />;
const showTexts = (texts: readonly Text[]) => <TextEditorBottomSheet texts={texts} />;
const showAttribute = (attribute: Attribute) => (
  <PausedWhileLoading>
    <SlideAttributeSelectorModal attribute={attribute} />
  </PausedWhileLoading>
);
