import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { useStores } from '@/stores/useStores';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { FixedSlide } from './FixedSlide';
import { SlidesOrderList } from './SlidesOrderList';
import { SlidesOrderTutorial } from './SlidesOrderTutorial';

/** The pages of the book, to be dragged into another order. */
export const SlidesOrderScreen = observer(function SlidesOrderScreen() {
  const { gray } = useTheme().color;
  const [cover] = useStores().editorStore.presentation?.slides ?? [];
  const [cardHeight, setCardHeight] = useState(0);
  if (!cover) return null;
  return (
    <View style={{ flex: 1, backgroundColor: gray[100] }}>
      {cardHeight > 0 ? (
        <SlidesOrderList cardHeight={cardHeight} />
      ) : (
        // Cards that are out of sight are not drawn, so the list has to know how high they would be.
        <View style={{ opacity: 0, paddingHorizontal: 32 }}>
          <FixedSlide slide={cover} onMeasure={setCardHeight} />
        </View>
      )}
      <SlidesOrderTutorial />
    </View>
  );
});
