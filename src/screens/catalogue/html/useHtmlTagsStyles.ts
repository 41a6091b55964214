import { useMemo } from 'react';
import type { TextStyle } from 'react-native';
import { useTheme } from '@/ui/theme/ThemeProvider';

type HtmlTagsStyles = Readonly<Partial<Record<string, TextStyle>>>;

/** How the elements of the shop's texts look. */
export function useHtmlTagsStyles(): HtmlTagsStyles {
  const { text } = useTheme();
  return useMemo(() => {
    const { bodySmallNormal: normal, bodySmallBold: bold, captionItalic: italic } = text;
    const underlined: TextStyle = { ...normal, textDecorationLine: 'underline' };
    const struck: TextStyle = { ...normal, textDecorationLine: 'line-through' };
    return {
      body: normal,
      p: normal,
      pre: normal,
      h1: text.h1,
      h2: text.h2,
      h3: text.h3,
      a: { ...text.captionNormal, color: '#3ea5d9' },
      b: bold,
      strong: bold,
      i: italic,
      em: italic,
      u: underlined,
      s: struck,
      strike: struck,
    };
  }, [text]);
}
