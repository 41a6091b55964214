import { useCallback, useRef } from 'react';

/** Only the callback scheduled last is called, after its delay in milliseconds; also when the component has gone. */
export function useDebouncedCallback() {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  return useCallback((callback: () => void, delay: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(callback, delay);
  }, []);
}
