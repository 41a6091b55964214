import { View } from 'react-native';
import type { PageSide } from '@/editor/kinds/PagePosition';
import { t } from '@/i18n/t';
import { CaptionNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** Says of one half of a spread that it is end paper or the inside of the cover. */
export function NonEditablePageCaption({ side }: { side: PageSide }) {
  const { color, spacing } = useTheme();
  return (
    <View
      style={{
        position: 'absolute',
        top: 0,
        [side]: 0,
        width: '50%',
        height: '100%',
        padding: spacing[8],
        justifyContent: 'center',
        alignItems: 'center',
      }}
    >
      <CaptionNormal style={{ color: color.gray[400], textAlign: 'center' }}>
        {t('editor:nonEditablePage.text')}
      </CaptionNormal>
    </View>
  );
}
