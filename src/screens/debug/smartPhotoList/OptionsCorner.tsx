import { observer } from 'mobx-react-lite';
import { Text, View } from 'react-native';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/components/touch/Touchable';
import { DebugSmartOptions } from './DebugSmartOptions';

export const cornerHeight = 36;

/** Lies over the list, which gets every touch beside it. */
export const OptionsCorner = observer(function OptionsCorner() {
  const { debugSmart } = useStores().debugStore;
  const { isOptionsOpen } = debugSmart;
  return (
    <View style={{ position: 'absolute', top: 0, left: 0, pointerEvents: 'box-none' }}>
      <Touchable
        accessibilityLabel="Options"
        aria-expanded={isOptionsOpen}
        onPress={() => debugSmart.toggleOptions()}
        style={{
          height: cornerHeight,
          alignSelf: 'flex-start',
          justifyContent: 'center',
          paddingHorizontal: 4,
          backgroundColor: 'white',
        }}
      >
        <Text style={{ fontSize: 24 }}>{'\u2699\uFE0F'}</Text>
      </Touchable>
      {isOptionsOpen ? <DebugSmartOptions /> : null}
    </View>
  );
});
