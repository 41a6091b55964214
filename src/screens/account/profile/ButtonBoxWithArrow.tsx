/*
 * Draws a bordered row that is a link as a whole: an icon, a title that takes the remaining width,
 * and an arrow at the end. The caller chooses the target, and colours and corner radius come from
 * the theme.
 */
import type { Href } from 'expo-router';
import { GrayIcon } from '@/ui/components/pictures/GrayIcon';
import { BodyNormal } from '@/ui/components/text/Typography';
import type { ImageName } from '@/ui/icons/pictures';
import { TouchableLink } from '@/ui/navigation/TouchableLink';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface ButtonBoxWithArrowProps {
  /**
   * Serves both as the visible text and as the accessibility label of the link.
   */
  title: string;
  icon: ImageName;
  href: Href;
}

export function ButtonBoxWithArrow({ title, icon, href }: ButtonBoxWithArrowProps) {
  const { color, radius } = useTheme();
  return (
    <TouchableLink
      href={href}
      accessibilityLabel={title}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        padding: 16,
        borderWidth: 1,
        borderColor: color.gray[200],
        borderRadius: radius[2],
      }}
    >
      <GrayIcon source={icon} size={24} />
      <BodyNormal style={{ flex: 1 }}>{title}</BodyNormal>
      <GrayIcon source="icon_arrow_right" size={20} />
    </TouchableLink>
  );
}
