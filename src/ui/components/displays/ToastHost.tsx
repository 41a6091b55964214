/*
 * Shows short messages on top of the app. The mounted host hands `toast` two functions, one that
 * adds a message to its list and one that takes away those of a settled trouble. Each entry is
 * drawn by a `Toast`, which runs its own timer; the timer, a press and a swipe up all end in the
 * host's `hide`. An entry is known by its id, so a message that is renewed under the same id keeps
 * its view and only gets a new timer.
 */
import { useCallback, useEffect, useState } from 'react';
import { Pressable, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { FadeInUp, FadeOutUp, LinearTransition } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { toast, type ToastMessage, type ToastType } from '@/platform/toast';
import type { ImageName } from '@/ui/icons/pictures';
import type { ThemeColors } from '@/ui/theme/AppTheme';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { Icon } from '@/ui/components/pictures/Icon';
import { BodySmallNormal } from '@/ui/components/text/Typography';
import { AboveModals } from './AboveModals';
import { AlertBox } from './AlertBox';

interface ToastLook {
  readonly icon: ImageName;
  readonly background: string;
  readonly iconColor: string;
  /** The text style's own when absent. */
  readonly textColor?: string;
}

/**
 * Functions of the colours, so that a look is worked out from the theme in use at each drawing.
 * The `Record` makes the compiler ask for an entry for every `ToastType`.
 */
export const AppToastConfig: Record<ToastType, (color: ThemeColors) => ToastLook> = {
  info: ({ gray }) => ({
    icon: 'information-circle-outline',
    background: gray[500],
    iconColor: gray[100],
    textColor: gray[100],
  }),
  warning: ({ warning, gray }) => ({ icon: 'warning-outline', background: warning[300], iconColor: gray[500] }),
  error: ({ error, gray }) => ({ icon: 'alert-circle-outline', background: error[300], iconColor: gray[500] }),
  success: ({ check, gray }) => ({ icon: 'checkmark-circle-outline', background: check[300], iconColor: gray[500] }),
};

/** One message, as wide as the screen. */
export function ToastView({ message: { type, text1, text2 } }: { message: ToastMessage }) {
  const { icon, background, iconColor, textColor } = AppToastConfig[type](useTheme().color);
  // Without a `textColor` the spread adds no key at all, and the text keeps its own colour.
  // Shrinking lets long words wrap beside the icon instead of running out of the row.
  const text = { flexShrink: 1, ...(textColor && { color: textColor }) };
  return (
    <AlertBox
      text={[text1, text2].filter(Boolean).join(' ')}
      style={{
        width: '100%',
        flexDirection: 'row',
        alignItems: 'center',
        gap: 8,
        paddingHorizontal: 16,
        paddingVertical: 12,
        backgroundColor: background,
      }}
    >
      <Icon name={icon} color={iconColor} />
      <View style={{ flexShrink: 1 }}>
        <BodySmallNormal style={text}>{text1}</BodySmallNormal>
        {text2 ? <BodySmallNormal style={text}>{text2}</BodySmallNormal> : null}
      </View>
    </AlertBox>
  );
}

/** In milliseconds, unless the message says otherwise. */
const defaultVisibility = 4000;

/**
 * The id is the React key of the view; the message under it may be exchanged for a newer one.
 */
interface Shown {
  readonly id: number;
  readonly message: ToastMessage;
}

/** Draws what `toast.show` raises, the newest on top, below the phone's status bar. */
export function ToastHost() {
  const { top } = useSafeAreaInsets();
  const [shown, setShown] = useState<readonly Shown[]>([]);

  // Attached once for each mount, and what `attachHost` returns is the cleanup. The functions
  // given here see only the first `shown`, so they have to change the list through the updater
  // form.
  useEffect(() => {
    let id = 0;
    return toast.attachHost({
      show(message) {
        // Counted outside the updater, which has to stay free of side effects because React may
        // run it twice. A renewed message leaves its number unused: "a" gets 1, "a" again keeps 1
        // and skips 2, then "b" gets 3.
        const newId = ++id;
        // The same words again start their time anew instead of filling the screen. They stay where they are: moved in
        // anew at every step of a held button, they would never be seen.
        setShown((before) => {
          // Only `text1` is compared, so a message with another type or `text2` replaces the old
          // one and its look. The entry goes to the front of the list: with "b" above "a", a
          // second "a" gives "a" above "b", under its old key.
          const same = before.find((other) => other.message.text1 === message.text1);
          return [{ id: same?.id ?? newId, message }, ...before.filter((other) => other !== same)];
        });
      },
      // Messages raised without a `trouble` stay when a named one is settled.
      settle: (trouble) => setShown((before) => before.filter(({ message }) => message.trouble !== trouble)),
    });
  }, []);
  // Has to be the same function at every drawing: the timers depend on it, and a new one would
  // start them all anew whenever another message comes.
  const hide = useCallback((id: number) => setShown((before) => before.filter((other) => other.id !== id)), []);

  return (
    <AboveModals isUsed={shown.length > 0}>
      <View style={{ position: 'absolute', top, left: 0, right: 0, pointerEvents: 'box-none' }}>
        {shown.map(({ id, message }) => (
          <Toast key={id} id={id} message={message} onHide={hide} />
        ))}
      </View>
    </AboveModals>
  );
}

function Toast({ id, message, onHide }: Shown & { onHide: (id: number) => void }) {
  // Hangs on the message object, not only on the id. A renewal after 3000 of 4000 milliseconds
  // clears the old timer, and the full 4000 begin again. With `autoHide` false no timer is set,
  // and the message waits for a press, a swipe or its trouble to be settled.
  useEffect(() => {
    const { autoHide = true, visibilityTime = defaultVisibility } = message;
    if (!autoHide) return;
    const timer = setTimeout(() => onHide(id), visibilityTime);
    return () => clearTimeout(timer);
  }, [message, id, onHide]);

  // Starts only after 8 points upwards, so a slight slip of the finger is still a press. The
  // message goes as soon as the swipe is recognised, without waiting for the finger to lift.
  // Gesture callbacks run on the UI thread, while `onHide` sets React state and so has to be sent
  // over.
  const swipeUp = Gesture.Pan()
    .activeOffsetY(-8)
    .onStart(() => scheduleOnRN(onHide, id));

  return (
    <GestureDetector gesture={swipeUp}>
      <Animated.View entering={FadeInUp.duration(220)} exiting={FadeOutUp.duration(160)} layout={LinearTransition}>
        <Pressable
          // It is read out when it comes, and goes by itself.
          tabIndex={-1}
          onPress={() => onHide(id)}
        >
          <ToastView message={message} />
        </Pressable>
      </Animated.View>
    </GestureDetector>
  );
}
