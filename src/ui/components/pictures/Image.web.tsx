import type { ImageProps, ImageSource } from 'expo-image';
import { type CSSProperties, type SyntheticEvent, useEffect, useReducer, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { tintPicture } from './tintPicture';

/** What the app uses of the phones' image view, made of the browser's own element. */
export function Image({ source, placeholder, style, testID, tintColor, ...props }: ImageProps) {
  const address = addressOf(source);
  const [attempt, tryAgain] = useReducer((count: number) => count + 1, 0);
  const picture = { standIn: addressOf(placeholder), tryAgain, ...props };
  return (
    <View testID={testID} style={[{ overflow: 'hidden' }, style as StyleProp<ViewStyle>]}>
      {/* For a new address a new element: the same one would show the picture before until this one has arrived. */}
      {address && !tintColor ? <Picture key={`${attempt} ${address}`} address={address} {...picture} /> : null}
      {address && tintColor ? (
        <TintedPicture key={`${attempt} ${address}`} address={address} color={tintColor} {...picture} />
      ) : null}
    </View>
  );
}

const addressOf = (source: unknown): string | undefined =>
  typeof source === 'string' ? source : (source as ImageSource | null | undefined)?.uri;

interface PictureProps extends Omit<ImageProps, 'source' | 'placeholder' | 'style'> {
  address: string;
  /** Shown until the picture has arrived. */
  standIn?: string;
  tryAgain: () => void;
}

/** The browser can't colour a picture, so one is made that has the colour. */
function TintedPicture({ address, color, ...props }: PictureProps & { color: string }) {
  const [picture, setPicture] = useState('');
  useEffect(() => {
    let isWanted = true;
    // A picture that can't be had fails once more as it is, and is handled there.
    void tintPicture(address, color)
      .catch(() => address)
      .then((made) => isWanted && setPicture(made));
    return () => void (isWanted = false);
  }, [address, color]);
  return picture ? <Picture key={picture} address={picture} {...props} /> : null;
}

/** Pictures that this page has shown before: the browser still has them, so they can be there from the first frame on. */
const known = new Set<string>();

const whole = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const;

function Picture({
  address,
  standIn,
  tryAgain,
  contentFit,
  placeholderContentFit,
  contentPosition,
  ...props
}: PictureProps) {
  const [wasKnown] = useState(known.has(address));
  const [isThere, setIsThere] = useState(wasKnown);
  const [hasFailed, setHasFailed] = useState(false);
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
    setHasFailed(true);
    onError?.({ error: `The picture ${address} did not load.` });
    onLoadEnd?.();
  };
  useEffect(() => {
    if (!hasFailed) return undefined;
    window.addEventListener('online', tryAgain);
    return () => window.removeEventListener('online', tryAgain);
  }, [hasFailed, tryAgain]);
  return (
    <>
      {standIn && !isThere ? (
        <img src={standIn} alt="" draggable={false} style={{ ...whole, objectFit: placeholderContentFit }} />
      ) : null}
      <img
        src={address}
        alt={props.accessibilityLabel ?? props.alt ?? ''}
        // The browser's own drag would end ours.
        draggable={false}
        loading={wasKnown ? 'eager' : 'lazy'}
        decoding={wasKnown ? 'sync' : 'async'}
        onLoad={show}
        onError={fail}
        style={{
          ...whole,
          objectFit: contentFit,
          objectPosition: contentPosition as CSSProperties['objectPosition'],
          // The browser's sign for a broken picture tells nobody anything.
          ...(hasFailed && { opacity: 0 }),
          ...(fade && { opacity: isThere ? 1 : 0, transition: `opacity ${fade}ms` }),
        }}
      />
    </>
  );
}

type LoadEvent = SyntheticEvent<HTMLImageElement>;
