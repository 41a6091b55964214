import { View } from 'react-native';
import { t } from '@/i18n/t';
import { GrayIcon } from '@/ui/components/pictures/GrayIcon';
import { BodyBold, BodySmallNormal, CaptionNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** Why access to the photos pays off: the app prepares projects from them. */
export function ProjectAutocreationInfo() {
  const { color, radius, spacing } = useTheme();
  return (
    <View
      style={{
        alignItems: 'center',
        gap: spacing[8],
        // For the badge, which stands above the edge.
        marginTop: spacing[12],
        padding: spacing[20],
        borderRadius: radius[2],
        backgroundColor: color.gray[100],
      }}
    >
      <View
        style={{
          position: 'absolute',
          top: -10,
          paddingHorizontal: spacing[8],
          paddingVertical: 2,
          borderRadius: radius[1],
          backgroundColor: color.badge.new,
        }}
      >
        <CaptionNormal>{t('galleryPermissions:infoBadge.text')}</CaptionNormal>
      </View>
      <View
        style={{
          width: 72,
          height: 72,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: 36,
          backgroundColor: color.white,
        }}
      >
        <GrayIcon source="icon_autocreation_info" size={40} />
      </View>
      <BodyBold style={{ textAlign: 'center' }}>{t('galleryPermissions:infoTitle.text')}</BodyBold>
      <BodySmallNormal style={{ textAlign: 'center' }}>{t('galleryPermissions:infoSubtitle.text')}</BodySmallNormal>
    </View>
  );
}
