import type { ImageProps } from 'expo-image';
import { type CSSProperties, type SyntheticEvent, useState } from 'react';

// For browsers only.

export interface PictureProps extends Omit<ImageProps, 'source' | 'placeholder' | 'style'> {
  address: string;
  /** Shown until the picture has arrived. */
  standIn?: string;
  /** A colour to fill the frame with until then. */
  ground?: string;
}

/** Pictures that this page has shown before: the browser still has them, so they can be there from the first frame on. */
const known = new Set<string>();

const whole = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const;

/** The element inside a frame that is there already. */
export function Picture({
  address,
  standIn,
  ground,
  contentFit,
  placeholderContentFit,
  contentPosition,
  ...props
}: PictureProps) {
  const [wasKnown] = useState(known.has(address));
  const [isThere, setIsThere] = useState(wasKnown);
  const { transition, onLoad, onLoadEnd, onError } = props;
  const fade = wasKnown ? 0 : typeof transition === 'number' ? transition : (transition?.duration ?? 0);

  const show = ({ currentTarget: { currentSrc: url, naturalWidth: width, naturalHeight: height } }: LoadEvent) => {
    known.add(address);
    setIsThere(true);
    onLoad?.({ cacheType: 'none', source: { url, width, height, mediaType: null } });
    onLoadEnd?.();
  };
  const fail = () => {
    setIsThere(false);
    onError?.({ error: `The picture ${address} did not load.` });
    onLoadEnd?.();
  };
  return (
    <>
      {ground && !isThere ? <div data-ground style={{ ...whole, backgroundColor: ground }} /> : null}
      {standIn && !isThere ? (
        <img src={standIn} alt="" draggable={false} style={{ ...whole, objectFit: placeholderContentFit }} />
      ) : null}
      <img
        src={address}
        alt={props.accessibilityLabel ?? props.alt ?? ''}
        // The browser's own drag would end ours.
        draggable={false}
        loading={wasKnown ? 'eager' : 'lazy'}
        // Browsers open only a few connections to one server: the shop's answers go first.
        fetchPriority="low"
        decoding={wasKnown ? 'sync' : 'async'}
        onLoad={show}
        onError={fail}
        style={{
          ...whole,
          objectFit: contentFit,
          objectPosition: toObjectPosition(contentPosition),
          // The browser marks what is not there yet with a line round it, and what is broken with a sign.
          ...(!isThere && { opacity: 0 }),
          ...(fade && { transition: `opacity ${fade}ms` }),
        }}
      />
    </>
  );
}

/** Words are the same in style sheets. */
function toObjectPosition(position: ImageProps['contentPosition']): CSSProperties['objectPosition'] {
  if (typeof position !== 'object' || !position) return position ?? undefined;
  const { left = '50%', top = '50%' } = position as { readonly left?: string; readonly top?: string };
  return `${left} ${top}`;
}

type LoadEvent = SyntheticEvent<HTMLImageElement>;
