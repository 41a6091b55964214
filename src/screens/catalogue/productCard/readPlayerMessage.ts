interface PlayerListener {
  /** The film runs. */
  onLoadEnd: () => void;
  onEnded: () => void;
}

/** Below it a film counts as just begun, in percent. */
const beginning = 20;

/** Acts on a message of the player's page; others, also unreadable ones, mean nothing. */
export function readPlayerMessage(message: string, { onLoadEnd, onEnded }: PlayerListener): void {
  let name: unknown;
  let data: unknown;
  try {
    ({ name, data } = JSON.parse(message) as { name: unknown; data: unknown });
  } catch {
    return;
  }
  if (name === 'ended') onEnded();
  if (name !== 'timeupdate') return;
  const { percent } = (data ?? {}) as { percent?: unknown };
  // It arrives as text; before the length of the film is known it is "NaN".
  if (percent !== undefined && Number(percent) < beginning) onLoadEnd();
}
