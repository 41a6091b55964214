import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { urlOpener } from '@/platform/urlOpener';
import { useStores } from '@/stores/useStores';
import { roleKeys } from '@/ui/components/touch/roleKeys';
import { HtmlPicture } from './HtmlPicture';
import { HtmlPromoCode } from './HtmlPromoCode';
import { type HtmlParagraph, readHtml } from './readHtml';
import { readInlineStyle } from './readInlineStyle';
import { useHtmlTagsStyles } from './useHtmlTagsStyles';

interface HtmlDescriptionProps {
  html: string | null | undefined;
  /** Of the block and its text. */
  style?: StyleProp<ViewStyle & Pick<TextStyle, 'textAlign'>>;
  /** False inside of what can be pressed: on phones a text that can be selected keeps the touches to itself. */
  selectable?: boolean;
}

/** A short HTML text of the shop, drawn with the app's own texts; the page never gets the HTML. */
export function HtmlDescription({ html, style, selectable = true }: HtmlDescriptionProps) {
  const blocks = useMemo(() => readHtml(html ?? ''), [html]);
  if (!blocks.length) return null;
  const { textAlign, ...box } = StyleSheet.flatten(style) ?? {};
  return (
    <View style={[{ overflow: 'hidden', gap: 8 }, box]}>
      {blocks.map((block, index) => {
        if ('picture' in block) {
          const isCentred = textAlign === 'center';
          return <HtmlPicture key={index} uri={block.picture} words={block.words} isCentred={isCentred} />;
        }
        if ('promoCode' in block) return <HtmlPromoCode key={index} promoCode={block.promoCode} />;
        return <Paragraph key={index} paragraph={block} textAlign={textAlign} selectable={selectable} />;
      })}
    </View>
  );
}

interface ParagraphProps {
  paragraph: HtmlParagraph;
  textAlign: TextStyle['textAlign'];
  selectable: boolean;
}

const Paragraph = observer(function Paragraph({
  paragraph: { runs, marker, depth },
  textAlign,
  selectable,
}: ParagraphProps) {
  const { availableFonts } = useStores().configStore;
  const tagsStyles = useHtmlTagsStyles();
  const styleOf = ({ tag, css }: { tag: string; css?: string }) => ({
    ...tagsStyles[tag],
    ...readInlineStyle(css, availableFonts),
  });
  // Only the whole paragraph can be aligned.
  const aligned = runs[0]?.elements.map(styleOf).findLast((style) => style.textAlign)?.textAlign ?? textAlign;

  const text = (
    <Text selectable={selectable} style={[tagsStyles.body, { textAlign: aligned, flexShrink: 1 }]}>
      {runs.map((run, index) => {
        const link = run.elements.findLast((element) => element.link)?.link;
        return (
          <Text
            key={index}
            style={run.elements.map(styleOf)}
            {...(link && { role: 'link', onPress: () => void urlOpener.open(link), ...roleKeys('link') })}
          >
            {run.text}
          </Text>
        );
      })}
    </Text>
  );
  if (!depth) return text;
  return (
    <View style={{ flexDirection: 'row', gap: 8, marginLeft: (depth - 1) * 16 }}>
      <Text style={[tagsStyles.body, { minWidth: 12 }]}>{marker}</Text>
      {text}
    </View>
  );
});
