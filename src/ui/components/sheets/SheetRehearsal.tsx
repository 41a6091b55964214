import { BottomSheetBackdrop, BottomSheetModal, BottomSheetView } from '@gorhom/bottom-sheet';
import { startTransition, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { whenIdle } from '@/platform/whenIdle';
import { SheetHost } from './SheetHost';

let wasHeld = false;
/** In milliseconds. */
const duration = 500;

/**
 * The first sheet of a page would miss frames while the browser gets to know its code. So one that nobody sees goes
 * before it, when there is nothing else to do.
 */
export function SheetRehearsal() {
  const sheet = useRef<BottomSheetModal>(null);
  const [isOn, setIsOn] = useState(false);

  useEffect(() => {
    if (!wasHeld) whenIdle(() => startTransition(() => setIsOn(true)));
    wasHeld = true;
  }, []);
  useEffect(() => {
    if (!isOn) return undefined;
    sheet.current?.present();
    const timer = setTimeout(() => setIsOn(false), duration);
    return () => clearTimeout(timer);
  }, [isOn]);

  if (!isOn) return null;
  return (
    <View style={{ display: 'none' }}>
      <SheetHost>
        <BottomSheetModal ref={sheet} backdropComponent={BottomSheetBackdrop}>
          <BottomSheetView>{null}</BottomSheetView>
        </BottomSheetModal>
      </SheetHost>
    </View>
  );
}
