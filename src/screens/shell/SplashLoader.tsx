import { useCallback, useEffect, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { hideSplash } from '@/platform/splash';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** Looks like the system's own splash, so that nobody sees the one take over from the other. */
export function SplashLoader() {
  const { backgroundColor, loaderColor } = useTheme().splash;
  const [isPictureThere, setIsPictureThere] = useState(false);
  const [isSpinning, setIsSpinning] = useState(false);
  const onLoadEnd = useCallback(() => setIsPictureThere(true), []);

  useEffect(() => {
    if (!isPictureThere) return undefined;
    const timer = setTimeout(() => {
      hideSplash();
      setIsSpinning(true);
    }, 100);
    return () => clearTimeout(timer);
  }, [isPictureThere]);

  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor }}>
      <CustomImage
        testID="SplashImage"
        source="splash_android"
        contentFit="contain"
        onLoadEnd={onLoadEnd}
        style={{ width: 384, height: '100%' }}
      />
      {isSpinning ? (
        <ActivityIndicator
          testID="SplashIndicator"
          role="progressbar"
          size="large"
          color={loaderColor}
          style={{ position: 'absolute', bottom: '20%' }}
        />
      ) : null}
    </View>
  );
}
