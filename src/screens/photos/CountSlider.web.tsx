import './countSlider.css';
import type { CSSProperties } from 'react';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { CountSliderProps } from './CountSlider';

/**
 * The browser's own control, which takes keys too. The phones' slider measures its place while the screen still
 * slides in, and then takes every touch for one beyond its end.
 */
export function CountSlider({ accessibilityLabel, min, max, value, onMove, onRelease }: CountSliderProps) {
  const { brand, gray } = useTheme().color;
  const part = `${((value - min) / Math.max(max - min, 1)) * 100}%`;
  const listen = (input: HTMLInputElement | null) => {
    const release = () => onRelease(Number(input?.value));
    // React calls its `onChange` for each movement; the browser's own event comes at the end.
    input?.addEventListener('change', release);
    return () => input?.removeEventListener('change', release);
  };
  return (
    <input
      ref={listen}
      type="range"
      aria-label={accessibilityLabel}
      min={min}
      max={max}
      step={1}
      value={value}
      onChange={(event) => onMove(Number(event.target.value))}
      // With fewer photos than its minimum the thumb lies there already: a touch of it is no change, and no click either.
      onPointerUp={({ currentTarget }) => onRelease(Number(currentTarget.value))}
      className="count-slider"
      style={{ '--filled': brand[200], '--rest': gray[200], '--part': part } as CSSProperties}
    />
  );
}
