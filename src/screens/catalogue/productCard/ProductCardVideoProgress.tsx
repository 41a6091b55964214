import { type ReactNode, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { LoadingState } from '@/common/LoadingState';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { OfferImage } from '../OfferImage';
import { videoService } from './videoService';

interface ProductCardVideoProgressProps {
  loadingState: LoadingState;
  videoId: string;
  /** The player. */
  children: ReactNode;
}

/** Covers the player with a still picture until the film runs. */
export function ProductCardVideoProgress({ loadingState, videoId, children }: ProductCardVideoProgressProps) {
  const { width } = useWindowDimensions();
  const { white, gray } = useTheme().color;
  const [thumbnail, setThumbnail] = useState('');

  useEffect(() => {
    const request = new AbortController();
    void videoService.getThumbnail(videoId, request.signal).then((address) => {
      if (!request.signal.aborted) setThumbnail(address);
    });
    return () => request.abort();
  }, [videoId]);

  return (
    <View style={{ width, flex: 1, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' }}>
      {children}
      {loadingState === LoadingState.LOADING ? (
        <View
          style={[
            StyleSheet.absoluteFill,
            // Dark enough for the white wheel to be seen also without a still picture.
            { alignItems: 'center', justifyContent: 'center', backgroundColor: gray[300] },
          ]}
        >
          {thumbnail ? <OfferImage image={{ src: thumbnail }} style={StyleSheet.absoluteFill} /> : null}
          <ActivityIndicator size="large" color={white} />
        </View>
      ) : null}
    </View>
  );
}
