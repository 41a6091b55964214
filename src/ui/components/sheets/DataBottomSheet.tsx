import {
  BottomSheetBackdrop,
  BottomSheetModal,
  BottomSheetScrollView,
  BottomSheetView,
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
  type BottomSheetModalProps,
} from '@gorhom/bottom-sheet';
import {
  startTransition,
  useCallback,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
  type ReactNode,
  type Ref,
} from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { pauseTouch } from '@/ui/components/touch/pauseTouch';
import { useBlockHardwareBack } from '@/ui/navigation/useBlockHardwareBack';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { BottomSheetHeader } from './BottomSheetHeader';
import { openSheets } from './openSheets';
import { SheetLayer } from './SheetLayer';
import { useSheetGestures } from './useSheetGestures';
import { useSheetKeys } from './useSheetKeys';

/** The sheet's own controls and the opening with data. */
export interface DataBottomSheetHandle<Data> extends BottomSheetModal {
  presentWithData(data: Data): void;
}

interface DataBottomSheetProps<Data> extends Pick<
  BottomSheetModalProps,
  'onDismiss' | 'onChange' | 'snapPoints' | 'stackBehavior'
> {
  /** A function gets the data of the last opening. */
  title: string | ((data: Data) => string);
  renderContent?: (data: Data) => ReactNode;
  /** Gives the sheet a host of its own inside the current view, for screens that cover the app-wide one. */
  attachToCurrentView?: boolean;
  disableBottomInsets?: boolean;
  withScroll?: boolean;
  contentBoxStyle?: StyleProp<ViewStyle>;
  /** Leaves the page in use. */
  hideBackdrop?: boolean;
  backdropOpacity?: number;
  /** Upper bound of the content-sized height. */
  maxDynamicContentSize?: number;
  ref?: Ref<DataBottomSheetHandle<Data>>;
}

/** One sheet a screen serves every item: it opens together with the data that it shows. */
export function DataBottomSheet<Data>({
  title,
  renderContent,
  attachToCurrentView = false,
  disableBottomInsets = false,
  withScroll = false,
  contentBoxStyle,
  hideBackdrop = false,
  backdropOpacity = 0.35,
  stackBehavior = 'replace',
  onChange,
  onDismiss,
  ref,
  ...sheetProps
}: DataBottomSheetProps<Data>) {
  const { color, radius } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const sheet = useRef<BottomSheetModal>(null);
  /** What was asked for on the way down. The modal would take it along. */
  const nextOpening = useRef<() => void>(undefined);
  const close = useCallback(
    (way: 'dismiss' | 'close' | 'forceClose', animation?: Parameters<BottomSheetModal['close']>[0]) => {
      nextOpening.current = undefined;
      sheet.current?.[way](animation);
    },
    [],
  );
  const dismiss = useCallback(() => close('dismiss'), [close]);
  /** In a box of its own, since null counts as data too. */
  const [opened, setOpened] = useState<{ data: Data }>();

  /** From the first moment of its way up. */
  const [isPresented, setIsPresented] = useState(false);
  const isGoingDown = useRef(false);
  const open = useCallback(
    (prepare?: () => void) => {
      // The second of two quick taps must not reach what opens the sheet, either.
      pauseTouch();
      const present = () => {
        prepare?.();
        setIsPresented(true);
        openSheets.enter(dismiss, stackBehavior === 'replace');
        sheet.current?.present();
      };
      if (isGoingDown.current) nextOpening.current = present;
      else present();
    },
    [dismiss, stackBehavior],
  );
  useEffect(() => () => openSheets.leave(dismiss), [dismiss]);

  useImperativeHandle(
    ref,
    () => ({
      present: () => open(),
      // The modal replaces its functions when it opens, so each call looks up the present one.
      dismiss: (animation) => close('dismiss', animation),
      close: (animation) => close('close', animation),
      forceClose: (animation) => close('forceClose', animation),
      expand: (animation) => sheet.current?.expand(animation),
      collapse: (animation) => sheet.current?.collapse(animation),
      snapToIndex: (index, animation) => sheet.current?.snapToIndex(index, animation),
      snapToPosition: (position, animation) => sheet.current?.snapToPosition(position, animation),
      presentWithData: (data) => open(() => setOpened({ data })),
    }),
    [open, close],
  );

  const [isOpen, setIsOpen] = useState(false);
  const closeButton = useRef<View>(null);
  useSheetKeys(isOpen, dismiss, closeButton, hideBackdrop);
  // Closes the sheet instead of leaving the screen.
  useBlockHardwareBack(dismiss, isPresented);

  const renderBackdrop = useCallback(
    (props: BottomSheetBackdropProps) => (
      <BottomSheetBackdrop
        {...props}
        opacity={backdropOpacity}
        appearsOnIndex={0}
        // Not at -1: the last of the way takes as long as all the rest, and the screen would not feel the finger yet.
        disappearsOnIndex={-0.98}
        pressBehavior="close"
        // The header's close button says it already.
        accessible={false}
        accessibilityRole={null}
        accessibilityLabel={null}
      />
    ),
    [backdropOpacity],
  );

  // Kept while the sheet itself changes its state, in the middle of its movement.
  const body = useMemo(
    () => (opened && renderContent ? <Body>{renderContent(opened.data)}</Body> : null),
    [opened, renderContent],
  );
  const room = { paddingBottom: disableBottomInsets ? 0 : bottom + 24 };
  const content = (
    <>
      <BottomSheetHeader
        title={typeof title === 'string' ? title : opened ? title(opened.data) : ''}
        onPress={dismiss}
        closeRef={closeButton}
      />
      {body}
    </>
  );

  const modal = (
    <BottomSheetModal
      ref={sheet}
      enableDynamicSizing
      enableOverDrag={false}
      keyboardBlurBehavior="restore"
      // Left to itself the library offers the sheet and its ground as sliders called "Bottom Sheet".
      accessible={false}
      accessibilityRole={null}
      accessibilityLabel={null}
      backgroundComponent={Ground}
      stackBehavior={stackBehavior}
      gestureEventsHandlersHook={useSheetGestures}
      handleComponent={Handle}
      backdropComponent={hideBackdrop ? undefined : renderBackdrop}
      backgroundStyle={{
        backgroundColor: color.white,
        borderRadius: 0,
        borderTopLeftRadius: radius[2],
        borderTopRightRadius: radius[2],
        boxShadow: '0px -8px 10px rgba(0, 0, 0, 0.12)',
      }}
      onAnimate={(_, toIndex) => {
        pauseTouch();
        isGoingDown.current = toIndex < 0;
        // On its way down the next press of the back button is meant for the screen.
        setIsPresented(toIndex >= 0);
      }}
      onChange={(index, ...position) => {
        isGoingDown.current = false;
        setIsOpen(index >= 0);
        onChange?.(index, ...position);
      }}
      onDismiss={() => {
        setIsOpen(false);
        setIsPresented(false);
        openSheets.leave(dismiss);
        onDismiss?.();
        isGoingDown.current = false;
        nextOpening.current?.();
        nextOpening.current = undefined;
      }}
      {...sheetProps}
    >
      {withScroll ? (
        <BottomSheetScrollView style={contentBoxStyle} contentContainerStyle={room}>
          {content}
        </BottomSheetScrollView>
      ) : (
        <BottomSheetView style={[room, contentBoxStyle]}>{content}</BottomSheetView>
      )}
    </BottomSheetModal>
  );
  return <SheetLayer isWithinView={attachToCurrentView}>{modal}</SheetLayer>;
}

/** Drawn piece by piece while the sheet comes up, so that no frame of the movement is missed. */
function Body({ children }: { children: ReactNode }) {
  const [isDue, setIsDue] = useState(false);
  useEffect(() => startTransition(() => setIsDue(true)), []);
  return isDue ? children : null;
}

const Ground = ({ style }: BottomSheetBackgroundProps) => <View style={[style, { pointerEvents: 'none' }]} />;

const Handle = () => (
  <View style={{ paddingVertical: 12, alignItems: 'center' }}>
    <View style={{ width: 128, height: 5, borderRadius: 4, backgroundColor: useTheme().color.gray[100] }} />
  </View>
);
