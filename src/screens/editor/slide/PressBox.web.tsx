import type { CSSProperties } from 'react';
import { useBareTouches } from '@/ui/components/touch/useBareTouches';
import type { PressBoxProps } from './PressBox';

const base: CSSProperties = {
  position: 'relative',
  boxSizing: 'border-box',
  userSelect: 'none',
  WebkitTouchCallout: 'none',
};
const toPress: CSSProperties = { ...base, cursor: 'pointer', touchAction: 'manipulation' };
const toLookAt: CSSProperties = { ...base, pointerEvents: 'none' };

/** Bare for the same reason as `Box`. */
export const PressBox = ({ onPress, onLongPress, ...props }: PressBoxProps) =>
  onPress ? <Pressed onPress={onPress} onLongPress={onLongPress} {...props} /> : <LookedAt {...props} />;

function Pressed({
  onPress,
  onLongPress,
  accessibilityLabel,
  accessibilityHint,
  testID,
  style,
  children,
}: PressBoxProps & { onPress: () => void }) {
  return (
    <div
      role="button"
      tabIndex={0}
      aria-label={accessibilityLabel}
      aria-description={accessibilityHint}
      data-testid={testID}
      {...useBareTouches({ onPress, onLongPress })}
      style={{ ...toPress, ...(style as CSSProperties) }}
    >
      {children}
    </div>
  );
}

const LookedAt = ({ testID, style, children }: PressBoxProps) => (
  <div data-testid={testID} style={{ ...toLookAt, ...(style as CSSProperties) }}>
    {children}
  </div>
);
