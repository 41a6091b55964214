import { useLayoutEffect, useRef } from 'react';
import { pauseTouch } from './pauseTouch';

/** What slides in when `subject` changes takes no touch until it stands. */
export function useTouchPause(subject: unknown): void {
  const last = useRef(subject);
  useLayoutEffect(() => {
    if (last.current !== subject) pauseTouch();
    last.current = subject;
  }, [subject]);
}
