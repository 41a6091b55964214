/*
 * Draws a round mark from the `selected` flag alone: filled with a tick, or an empty ring with no
 * picture in it. It keeps no state, and the caller's style is laid over its own.
 */
import { View, type ViewProps } from 'react-native';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CustomImage } from '@/ui/components/pictures/CustomImage';

interface CheckProps extends ViewProps {
  selected?: boolean;
}

/**
 * In points. The radius of 20 is more than half of it, so the box becomes a circle; the tick is
 * 0.6 of it, 14.4, and stays so when a caller's style resizes the circle.
 */
const size = 24;

/** The round mark of a selected item. It shows a state; the item around it takes the press. */
export function Check({ selected = false, style, ...props }: CheckProps) {
  const { check, gray, white } = useTheme().color;
  return (
    <View
      {...props}
      style={[
        {
          width: size,
          height: size,
          borderRadius: 20,
          borderWidth: 2,
          borderColor: selected ? check[400] : gray[400],
          backgroundColor: selected ? check[400] : 'white',
          alignItems: 'center',
          justifyContent: 'center',
        },
        style,
      ]}
    >
      {selected ? (
        <CustomImage source="icon_check" style={{ width: size * 0.6, height: size * 0.6, tintColor: white }} />
      ) : null}
    </View>
  );
}
