import { useCallback, useEffect, useState } from 'react';
import { View } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { LoadingState } from '@/common/LoadingState';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { LongList } from '@/ui/components/displays/LongList';
import { BodyNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { HeaderCloseButton } from './HeaderCloseButton';
import { HeaderTextInput } from './HeaderTextInput';
import { PickupPointListItem, type Place } from './PickupPointListItem';
import { useDebouncedCallback } from './useDebouncedCallback';

interface PickupPointSearchListLayoutProps<Item extends Place> {
  inputPlaceholder: string;
  inputInitValue?: string;
  /** The search. It starts by itself, also for an empty text. */
  onTextChange: (text: string) => PromiseLike<void>;
  loadingState: LoadingState;
  data: readonly Item[];
  /** Shown in place of an empty list, once it is known that there is nothing to show. */
  emptyText?: string;
  onListItemPress: (item: Item) => unknown;
}

/** In milliseconds after the last letter. */
const pause = 600;

export function PickupPointSearchListLayout<Item extends Place>({
  inputPlaceholder,
  inputInitValue = '',
  onTextChange,
  loadingState,
  data,
  emptyText,
  onListItemPress,
}: PickupPointSearchListLayoutProps<Item>) {
  const { gray, white } = useTheme().color;
  const { top, bottom } = useSafeAreaInsets();
  const [text, setText] = useState(inputInitValue);
  /** What came of an earlier visit says nothing about this one. */
  const [hasSearched, setHasSearched] = useState(false);
  const schedule = useDebouncedCallback();
  useEffect(() => {
    const search = () => {
      setHasSearched(true);
      void onTextChange(text);
    };
    schedule(search, pause);
  }, [text, onTextChange, schedule]);
  const renderItem = useCallback(
    (item: Item, index: number) => <PickupPointListItem item={item} isFirst={index === 0} onPress={onListItemPress} />,
    [onListItemPress],
  );
  return (
    // The keyboard is open from the start, and would lie on the button that searches again.
    <KeyboardAvoidingView behavior="padding" style={{ flex: 1, backgroundColor: white }}>
      <View
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          gap: 12,
          paddingTop: top,
          paddingHorizontal: 16,
          borderBottomWidth: 1,
          borderBottomColor: gray[200],
        }}
      >
        <HeaderTextInput placeholder={inputPlaceholder} value={text} onChangeText={setText} />
        <HeaderCloseButton shouldCloseWholeStack={false} />
      </View>
      <View style={{ flex: 1 }}>
        <LoadingStateSwitcher
          loadingState={loadingState}
          tryAgainCallback={hasSearched ? () => void onTextChange(text) : undefined}
        >
          <LongList
            role="radiogroup"
            data={data}
            keyExtractor={getKey}
            renderItem={renderItem}
            empty={
              emptyText && hasSearched ? (
                <BodyNormal role="status" style={{ padding: 24, textAlign: 'center', color: gray[400] }}>
                  {emptyText}
                </BodyNormal>
              ) : null
            }
            keyboardShouldPersistTaps="handled"
            keyboardDismissMode="on-drag"
            contentContainerStyle={{ paddingBottom: bottom }}
          />
        </LoadingStateSwitcher>
      </View>
    </KeyboardAvoidingView>
  );
}

/** Nothing observes whether a place is chosen: its row is replaced. */
const getKey = (item: Place, index: number) => `${'id' in item ? item.id : `${item.name} ${index}`} ${item.isChosen}`;
