/*
 * Draws one step of a tutorial: an icon in a dashed ring, a heading and a text, centred in the
 * room that the parent leaves. All of it is painted in the theme's white, so whoever shows the
 * slide has to put something dark behind it.
 */
import { useWindowDimensions, View } from 'react-native';
import type { ImageName } from '@/ui/icons/pictures';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { BodyNormal, H1 } from '@/ui/components/text/Typography';

export interface TutorialSlide {
  readonly icon: ImageName;
  readonly title: string;
  readonly description: string;
}

export function PhotoSelectionTutorialSlide({ slide: { icon, title, description } }: { slide: TutorialSlide }) {
  const { white } = useTheme().color;
  // Read from the window and not from the parent, and read again when the phone is turned. The
  // description takes at most 70% of it: in a window 400 wide its lines break at 280.
  const { width } = useWindowDimensions();
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24 }}>
      <View
        style={{
          // Smaller where a phone that lies on its side leaves no room for it.
          flexShrink: 1,
          height: 162,
          aspectRatio: 1,
          alignItems: 'center',
          justifyContent: 'center',
          borderWidth: 3,
          borderStyle: 'dashed',
          borderColor: white,
          borderRadius: 100,
        }}
      >
        <CustomImage source={icon} style={{ width: 70, height: 70, tintColor: white }} />
      </View>
      <H1 role="heading" style={{ color: white, textAlign: 'center' }}>
        {title}
      </H1>
      <BodyNormal style={{ color: white, textAlign: 'center', maxWidth: width * 0.7 }}>{description}</BodyNormal>
    </View>
  );
}
