/*
 * Draws an icon above its caption as one touchable, with the caption as its accessibility label
 * too.
 */
import { GrayIcon } from '@/ui/components/pictures/GrayIcon';
import { CaptionNormal } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import type { ImageName } from '@/ui/icons/pictures';

interface MenuButtonProps {
  iconSource: ImageName;
  text: string;
  onPress: () => void;
}

/** A tool for the page that is shown. */
export const MenuButton = ({ iconSource, text, onPress }: MenuButtonProps) => (
  <Touchable
    accessibilityLabel={text}
    onPress={onPress}
    style={{ height: 86, alignItems: 'center', justifyContent: 'center', gap: 4 }}
  >
    <GrayIcon source={iconSource} size={24} />
    <CaptionNormal style={{ textAlign: 'center' }}>{text}</CaptionNormal>
  </Touchable>
);
