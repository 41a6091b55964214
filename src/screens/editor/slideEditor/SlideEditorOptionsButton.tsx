/*
 * Gives a SlideButton its spoken label and passes the rest through, so that a calendar can set it
 * into its button row by style.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import type { PageSide } from '@/editor/kinds/PagePosition';
import { t } from '@/i18n/t';
import { SlideButton } from '@/screens/editor/cards/SlideButton';

interface SlideEditorOptionsButtonProps {
  side: PageSide;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export const SlideEditorOptionsButton = (props: SlideEditorOptionsButtonProps) => (
  <SlideButton accessibilityLabel={t('slideEditor:openSlideEditorOptionsButton.accessibilityLabel')} {...props} />
);
