/*
 * Draws a grey block with a badge, a heading that leads to the full list, an info button and one
 * body picked by the state of auto creation. It stays empty until the smart store holds at least
 * one config, so the block can turn up after the rest of the screen is laid out. The outer
 * component decides whether there is a block, while Body reads the state by itself, so a change of
 * that state alone needs no new render of the header.
 */
import { useNavigation } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useLayoutEffect } from 'react';
import { View } from 'react-native';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { AutoCreationState } from '@/stores/smart/AutoCreationState';
import { useStores } from '@/stores/useStores';
import { ImageButton } from '@/ui/components/controls/ImageButton';
import { H2, NoteBold } from '@/ui/components/text/Typography';
import { pauseTouch } from '@/ui/components/touch/pauseTouch';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { AutoCreationNothingToShow, AutoCreationProgress, AutoCreationWithoutPermission } from './AutoCreationCard';
import { AutoCreationPropositionsList } from './AutoCreationPropositionsList';

/**
 * Made once outside the components, so the info button and two of the cards in Body get the same
 * function in each render.
 */
const explain = () => router.navigate('/auto-creation-info');

/** Only in shops that wish for such projects. */
export const AutoCreationHomeScreenSection = observer(function AutoCreationHomeScreenSection() {
  const { smartStore, offerStore } = useStores();
  const { color } = useTheme();
  const navigation = useNavigation();
  const isShown = smartStore.autoCreation.autoCreationConfigs.length > 0;
  // A layout effect runs before the new layout is painted, so touches are held before anything
  // visibly moves. It runs on mounting and when isShown changes; the offer and the focus are just
  // looked up at that moment, so an offer that comes later pauses nothing.
  useLayoutEffect(() => {
    // The products below, if they are there already, move down under the finger.
    if (isShown && offerStore.offer && navigation.isFocused()) pauseTouch();
  }, [isShown, offerStore, navigation]);
  // Has to stay below the hooks, which React needs in the same order in each render.
  if (!isShown) return null;
  return (
    <View style={{ marginTop: 24, paddingTop: 16, paddingBottom: 16, gap: 12, backgroundColor: color.gray[100] }}>
      <View
        style={{
          position: 'absolute',
          top: -10,
          left: 16,
          paddingHorizontal: 8,
          paddingVertical: 2,
          borderRadius: 10,
          backgroundColor: color.badge.new,
        }}
      >
        <NoteBold>{t('home:autoCreationSectionHeader.badge')}</NoteBold>
      </View>
      <View style={{ flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, gap: 8 }}>
        <Touchable
          role="link"
          accessibilityLabel={t('home:autoCreationSectionHeader.text')}
          onPress={() => router.navigate('/auto-creation')}
          style={{ flex: 1 }}
        >
          <H2 role="heading" numberOfLines={1}>
            {t('home:autoCreationSectionHeader.text')}
          </H2>
        </Touchable>
        <ImageButton source="icon_info" accessibilityLabel={t('autoCreation:info.title')} onPress={explain} />
      </View>
      <Body />
    </View>
  );
});

const Body = observer(function Body() {
  // The row is cut to five propositions here, since the heading leads to the full list. Any state
  // without a case of its own falls to the last card, so the block never has a header with nothing
  // below it.
  switch (useStores().smartStore.autoCreation.autoCreationState) {
    case AutoCreationState.PERMISSION:
      return <AutoCreationWithoutPermission onPress={explain} />;
    case AutoCreationState.PROGRESS:
      return <AutoCreationProgress onPress={explain} />;
    case AutoCreationState.PROJECTS:
      return <AutoCreationPropositionsList orientation="horizontal" itemLimit={5} />;
    default:
      return <AutoCreationNothingToShow />;
  }
});
