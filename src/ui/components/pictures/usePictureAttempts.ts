import { useEffect, useState } from 'react';
import { tryAgainLater } from '@/common/tryAgainLater';

/** In milliseconds. */
const firstPause = 1000;

interface PictureAttempts {
  /** How often the picture was asked for again: the key of what shows it. */
  readonly attempt: number;
  /** For each time that it did not come. */
  readonly fail: () => void;
}

/**
 * For a picture that may not come at once: the connection is poor, memory short, or the file still in the cloud. Neither
 * phones nor browsers ask for it again by themselves.
 */
export function usePictureAttempts(uri: string | undefined): PictureAttempts {
  const [last, setLast] = useState({ uri, attempt: 0, hasFailed: false });
  const { attempt, hasFailed } = last.uri === uri ? last : { attempt: 0, hasFailed: false };
  useEffect(() => {
    if (!hasFailed) return undefined;
    const tryAgain = () => setLast({ uri, attempt: attempt + 1, hasFailed: false });
    return tryAgainLater(tryAgain, firstPause, attempt);
  }, [uri, attempt, hasFailed]);
  return { attempt, fail: () => setLast({ uri, attempt, hasFailed: true }) };
}
