import type { ImageProps, ImageSource } from 'expo-image';
import { useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Picture, type PictureProps } from './Picture';
import { tintPicture } from './tintPicture';

/** What the app uses of the phones' image view, made of the browser's own element. */
export function Image({ source, placeholder, style, testID, tintColor, ...props }: ImageProps) {
  const { cachePolicy } = props;
  const [mounted] = useState(Date.now);
  const known = addressOf(source);
  // The browser keeps what it has shown under an address, so each view gets an address of its own.
  const address = known && cachePolicy === 'none' ? `${known}?${mounted}` : known;
  const picture = { standIn: addressOf(placeholder), ...props };
  return (
    <View testID={testID} style={[{ overflow: 'hidden' }, style as StyleProp<ViewStyle>]}>
      {/* For a new address a new element: the same one would show the picture before until this one has arrived. */}
      {address && !tintColor ? <Picture key={address} address={address} {...picture} /> : null}
      {address && tintColor ? <TintedPicture key={address} address={address} color={tintColor} {...picture} /> : null}
    </View>
  );
}

const addressOf = (source: unknown): string | undefined =>
  typeof source === 'string' ? source : (source as ImageSource | null | undefined)?.uri;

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
