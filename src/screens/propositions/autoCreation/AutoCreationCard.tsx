import type { ReactNode } from 'react';
import { View } from 'react-native';
import { t } from '@/i18n/t';
import { Button } from '@/ui/components/controls/Button';
import { Animation } from '@/ui/components/pictures/Animation';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { BodyBold, BodySmallBold, BodySmallNormal } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface AutoCreationCardProps {
  /** For white grounds. */
  withBorder?: boolean;
}

interface PressableCardProps extends AutoCreationCardProps {
  onPress: () => void;
}

const pictureStyle = { width: 88, height: 88 } as const;

function Card({ withBorder, picture, children }: AutoCreationCardProps & { picture: ReactNode; children: ReactNode }) {
  const { color, radius } = useTheme();
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: 16,
        marginHorizontal: 16,
        padding: 16,
        borderRadius: radius[2],
        borderWidth: withBorder ? 1 : 0,
        borderColor: color.gray[200],
        backgroundColor: color.white,
      }}
    >
      {picture}
      <View style={{ alignSelf: 'stretch', width: 1, backgroundColor: color.gray[200] }} />
      <View style={{ flex: 1, gap: 8, alignItems: 'flex-start' }}>{children}</View>
    </View>
  );
}

/** Projects are being made. */
export const AutoCreationProgress = ({ onPress, withBorder }: PressableCardProps) => (
  <Card withBorder={withBorder} picture={<Animation name="animation_auto_creation" style={pictureStyle} />}>
    <BodyBold numberOfLines={2}>{t('autoCreation:progress.title')}</BodyBold>
    <BodySmallNormal numberOfLines={2}>{t('autoCreation:progress.text')}</BodySmallNormal>
    <Touchable
      role="link"
      accessibilityLabel={t('autoCreation:progress.button')}
      onPress={onPress}
      style={{ flexDirection: 'row', alignItems: 'center', gap: 4, maxWidth: '100%' }}
    >
      <BodySmallBold numberOfLines={1} style={{ flexShrink: 1 }}>
        {t('autoCreation:progress.button')}
      </BodySmallBold>
      <CustomImage source="icon_chevron_right" style={{ flexShrink: 0, width: 16, height: 16 }} />
    </Touchable>
  </Card>
);

/** The app may not see all photos. */
export const AutoCreationWithoutPermission = ({ onPress, withBorder }: PressableCardProps) => (
  <Card withBorder={withBorder} picture={<CustomImage source="icon_gallery_locked" style={pictureStyle} />}>
    <BodyBold numberOfLines={2}>{t('autoCreation:permission.title')}</BodyBold>
    <BodySmallNormal numberOfLines={3}>{t('autoCreation:permission.text')}</BodySmallNormal>
    <Button
      size="small"
      title={t('autoCreation:permission.button')}
      numberOfLines={2}
      style={{ alignSelf: 'stretch' }}
      onPress={onPress}
    />
  </Card>
);

export const AutoCreationNothingToShow = ({ withBorder }: AutoCreationCardProps) => (
  <Card withBorder={withBorder} picture={<CustomImage source="icon_image_not_found" style={pictureStyle} />}>
    <BodyBold>{t('autoCreation:nothingToShow.title')}</BodyBold>
    <BodySmallNormal>{t('autoCreation:nothingToShow.text')}</BodySmallNormal>
  </Card>
);
