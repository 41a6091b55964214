/*
 * Sets up the navigation stack of the shop with the header of each screen, and blocks it while a
 * project opens. Two states of the editor store drive this: opening an auto-creation proposition
 * goes through the loading switcher, while opening a new project lays an empty view over the
 * stack. Either of them also holds the section.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { HeaderCartButton } from '@/screens/shell/HeaderCartButton';
import { useHeldSection } from '@/screens/shell/useHeldSection';
import { useStores } from '@/stores/useStores';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { HeaderCircleBackButton } from '@/ui/navigation/HeaderCircleBackButton';
import { HeaderDrawerButton } from '@/ui/navigation/HeaderDrawerButton';
import { HeaderLogo } from '@/ui/navigation/HeaderLogo';
import { NavigationUtil } from '@/ui/navigation/NavigationUtil';
import { Stack } from '@/ui/navigation/Stack';
import { useDefaultHeaderOptions } from '@/ui/navigation/useDefaultHeaderOptions';
import { toId } from './routeId';

/**
 * These renderers sit outside the component so that each render hands the navigator the same
 * functions.
 */
const renderDrawerButton = () => <HeaderDrawerButton />;
const renderCartButton = () => <HeaderCartButton />;
const renderLogo = () => <HeaderLogo />;
const renderCircleBackButton = () => <HeaderCircleBackButton />;

/** The screens of the shop. None of them can be left while a project opens. */
export const OfferStack = observer(function OfferStack() {
  const { offerStore, editorStore } = useStores();
  // The navigator calls the title callback outside this component's render, so reading the offer
  // here is what redraws the stack when another offer arrives. Until the offer contains the
  // product, its title stays empty.
  const { offer } = offerStore;
  const openingState = LoadingStateUtil.getCombinedLoadingState([editorStore.openAutoCreationPropositionLoadingState]);
  // Just LOADING counts here: any other state, an error included, lifts the cover. The
  // proposition's state is kept whole because the switcher takes it as it is.
  const isNewProjectOpening = editorStore.openNewProjectLoadingState === LoadingState.LOADING;
  // Hooks must run on every render, so the condition is passed as an argument instead of wrapping
  // the call.
  useHeldSection(isNewProjectOpening || openingState === LoadingState.LOADING);

  return (
    <View style={{ flex: 1 }}>
      <LoadingStateSwitcher loadingState={openingState} shouldRenderChildren>
        <Stack screenOptions={useDefaultHeaderOptions()}>
          <Stack.Screen
            name="index"
            options={{ headerLeft: renderDrawerButton, headerRight: renderCartButton, headerTitle: renderLogo }}
          />
          <Stack.Screen
            name="campaign/[id]"
            options={{
              headerTransparent: true,
              headerStyle: { backgroundColor: 'transparent' },
              headerLeft: renderCircleBackButton,
              headerTitle: '',
            }}
          />
          <Stack.Screen name="category/[id]" />
          <Stack.Screen
            name="product-card/[id]"
            options={({ route }) => ({
              title: offer?.getProductById(toId((route.params as { id?: string } | undefined)?.id))?.name ?? '',
            })}
          />
          <Stack.Screen name="auto-creation-info" options={NavigationUtil.confirmationModalScreenOptions} />
          <Stack.Screen name="variants/[id]" options={{ title: t('variants:header.title') }} />
        </Stack>
      </LoadingStateSwitcher>
      {/* The product's own screen shows the progress, below a header with a way back. */}
      {isNewProjectOpening ? <View style={StyleSheet.absoluteFill} /> : null}
    </View>
  );
});
