import { View } from 'react-native';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CaptionNormal } from './Typography';

interface TagsProps {
  tags: readonly string[];
  /** Of each. */
  numberOfLines?: number;
}

/** What tells a product from its like, such as "20 x 20 cm" or "Matt". */
export function Tags({ tags, numberOfLines = 1 }: TagsProps) {
  const { color, radius } = useTheme();
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 4 }}>
      {tags.map((tag) => (
        <CaptionNormal
          key={tag}
          numberOfLines={numberOfLines}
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
