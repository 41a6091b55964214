import { type CSSProperties, type PointerEvent, useRef, useState, type WheelEvent } from 'react';
import { View } from 'react-native';
import { Icon } from '@/ui/components/pictures/Icon';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { cancelPress } from './cancelPress';
import type { SwipeableRowProps } from './SwipeableRow';

/** How far a finger goes sideways before the row follows, and how far the row must be open to stay so. In points. */
const distance = 30;
/** How many times as far as the row the finger goes. */
const friction = 2;
const actionWidth = 72;
/** In milliseconds: for how long a row that is let go coasts on, and after what pause two fingers have left a trackpad. */
const coasting = 50;
const wheelPause = 100;

/** Bare elements of the browser: the phones' own row takes longer to appear than all that it holds. */
export function SwipeableRow({ children, action, containerStyle }: SwipeableRowProps) {
  const { color } = useTheme();
  const [isOpen, setIsOpen] = useState(false);
  /** How far the row was drawn to the left since it is held. */
  const [drawn, setDrawn] = useState<number>();
  const finger = useRef({ start: 0, x: 0, time: 0, speed: 0 });
  const wheel = useRef({ way: 0, end: 0 });

  const release = (way: number) => {
    setIsOpen(isOpen ? way > -distance : way > distance);
    setDrawn(undefined);
  };
  const press = ({ clientX: x, timeStamp: time }: PointerEvent) => {
    finger.current = { start: x, x, time, speed: 0 };
  };
  const follow = ({ clientX: x, timeStamp: time, buttons, pointerId, currentTarget }: PointerEvent) => {
    if (!buttons) return;
    const { start, ...last } = finger.current;
    const way = start - x;
    finger.current = { start, x, time, speed: (last.x - x) / Math.max(time - last.time, 1) };
    if (drawn !== undefined) setDrawn(way / friction);
    else if (way > distance || (isOpen && way < -distance)) {
      // The row itself may be pressed, too.
      cancelPress();
      currentTarget.setPointerCapture(pointerId);
      finger.current.start = x;
      setDrawn(0);
    }
  };
  const letGo = () => {
    const { start, x, speed } = finger.current;
    if (drawn !== undefined) release((start - x + speed * coasting) / friction);
  };
  const roll = ({ deltaX, deltaY }: WheelEvent) => {
    if (Math.abs(deltaX) <= Math.abs(deltaY)) return;
    const way = (drawn === undefined ? 0 : wheel.current.way) + deltaX / friction;
    window.clearTimeout(wheel.current.end);
    wheel.current = { way, end: window.setTimeout(() => release(way), wheelPause) };
    setDrawn(way);
  };

  if (!action) return <View style={[{ overflow: 'hidden' }, containerStyle]}>{children}</View>;
  const shift = Math.min(Math.max((isOpen ? actionWidth : 0) + (drawn ?? 0), 0), actionWidth);
  const behind: CSSProperties = {
    position: 'absolute',
    inset: '0 0 0 auto',
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    width: actionWidth,
    border: 'none',
    // Would shine through the pressed row.
    opacity: shift ? 1 : 0,
    backgroundColor: color.error[300],
    cursor: 'pointer',
  };
  const touches = { onPointerDown: press, onPointerMove: follow, onPointerUp: letGo, onPointerCancel: letGo };
  return (
    <View style={[{ overflow: 'hidden' }, containerStyle]}>
      <button
        type="button"
        aria-label={action.accessibilityLabel}
        // Nobody sees it there before the row has moved.
        tabIndex={-1}
        onClick={() => {
          setIsOpen(false);
          action.onPress();
        }}
        style={behind}
      >
        <Icon name={action.icon} color={color.white} />
      </button>
      <div
        {...touches}
        onWheel={roll}
        style={{
          position: 'relative',
          display: 'flex',
          flexDirection: 'column',
          touchAction: 'pan-y',
          ...(shift && { transform: `translateX(${-shift}px)` }),
          ...(drawn === undefined && { transition: 'transform 200ms' }),
        }}
      >
        {children}
      </div>
    </View>
  );
}
