/*
 * Lays the tags out in a row that wraps, each on a grey ground and cut off after two lines. The
 * text itself is the key, so no tag may come twice in one list.
 */
import { View } from 'react-native';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CaptionNormal } from './Typography';

/** What tells a product from its like, such as "20 x 20 cm" or "Matt". */
export function Tags({ tags }: { tags: readonly string[] }) {
  const { color, radius } = useTheme();
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 4 }}>
      {tags.map((tag) => (
        <CaptionNormal
          key={tag}
          numberOfLines={2}
          style={{
            paddingHorizontal: 8,
            paddingVertical: 3,
            borderRadius: radius[1],
            backgroundColor: color.gray[100],
          }}
        >
          {tag}
        </CaptionNormal>
      ))}
    </View>
  );
}
