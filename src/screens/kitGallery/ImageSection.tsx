import { View } from 'react-native';
import { Animation } from '@/ui/components/pictures/Animation';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { Icon } from '@/ui/components/pictures/Icon';
import { ProjectThumbnail } from '@/ui/components/pictures/ProjectThumbnail';
import { NoteNormal } from '@/ui/components/text/Typography';
import { icons, type IconName } from '@/ui/icons/icons';
import { pictures, type PictureName } from '@/ui/icons/pictures';
import { Example, Row, Section } from './Section';

const names = Object.keys(icons) as IconName[];
const picture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 30 20"><path fill="#9cd" d="M0 0h30v20H0z"/><path fill="#475" d="M0 20l9-12 7 9 5-5 9 8z"/></svg>',
)}`;
const pictureNames = Object.keys(pictures) as PictureName[];

export const ImageSection = () => (
  <Section title="Icons and pictures">
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', rowGap: 12, marginHorizontal: -12 }}>
      {names.map((name) => (
        <View key={name} style={{ width: '25%', alignItems: 'center', gap: 4, paddingHorizontal: 4 }}>
          <Icon name={name} size={icons[name].box > 24 ? 64 : 24} />
          <NoteNormal numberOfLines={1}>{name.replace('icon_', '')}</NoteNormal>
        </View>
      ))}
    </View>
    <Row>
      {pictureNames.map((name) => (
        <View key={name} style={{ alignItems: 'center', gap: 4 }}>
          <CustomImage source={name} contentFit="contain" style={{ width: 83, height: 56 }} />
          <NoteNormal>{name.replace('icon_', '')}</NoteNormal>
        </View>
      ))}
    </Row>
    <Example name="Animations">
      <Row>
        <Animation name="animation_smart" style={{ width: 218, height: 204 }} />
        <Animation name="animation_auto_creation" style={{ width: 88, height: 88 }} />
      </Row>
    </Example>
    <Example name="ProjectThumbnail: a picture, none, failed">
      <Row>
        <ProjectThumbnail source={picture} size={80} />
        <ProjectThumbnail size={80} />
        <ProjectThumbnail source="/no-such-picture.jpg" size={80} />
      </Row>
    </Example>
  </Section>
);
