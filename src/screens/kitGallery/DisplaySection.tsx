import { LoadingState } from '@/common/LoadingState';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { ErrorScreenLayout } from '@/ui/components/displays/ErrorScreenLayout';
import { HomeScreenProgress } from '@/ui/components/displays/HomeScreenProgress';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { BodyNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { View } from 'react-native';
import { Screen, Section } from './Section';

const nothing = () => undefined;

export const DisplaySection = () => (
  <Section title="Full-screen displays">
    {Object.values(LoadingState).map((state) => (
      <Screen
        key={state}
        name={`LoadingStateSwitcher: ${state}`}
        height={state === 'done' || state === 'loading' ? 160 : 480}
      >
        <LoadingStateSwitcher loadingState={state} shouldRenderChildren tryAgainCallback={nothing}>
          <BodyNormal style={{ padding: 20 }}>The content that the screen shows once everything is there.</BodyNormal>
        </LoadingStateSwitcher>
      </Screen>
    ))}
    <Screen name="HomeScreenProgress" height={200}>
      <BodyNormal style={{ padding: 20 }}>The content that the screen shows once everything is there.</BodyNormal>
      <HomeScreenProgress />
    </Screen>
    <Screen name="ErrorScreenLayout">
      <ErrorScreenLayout
        icon="icon_warning_big"
        title="Editor schließen?"
        subtitle="Dein Projekt ist noch nicht gespeichert. Alle Änderungen seit dem letzten Speichern gehen verloren."
        backButtonTitle="Mit der Bearbeitung fortfahren"
        onBackButtonPress={nothing}
        confirmationButtonTitle="Änderungen verwerfen"
        onConfirmationButtonPress={nothing}
      />
    </Screen>
    <Screen name="ErrorScreenLayout, own colours">
      <PaymentSuccess />
    </Screen>
    <Screen name="Splash" height={640}>
      <Splash />
    </Screen>
  </Section>
);

const PaymentSuccess = () => (
  <ErrorScreenLayout
    icon="icon_payment_success"
    iconColor="white"
    iconBackgroundColor={useTheme().color.brand[200]}
    title="Thank you for your order"
    subtitle="We'll let you know as soon as it leaves the lab."
    confirmationButtonTitle="My orders"
    onConfirmationButtonPress={nothing}
  />
);

const Splash = () => (
  <View style={{ flex: 1, alignItems: 'center', backgroundColor: useTheme().splash.backgroundColor }}>
    <CustomImage source="splash_android" contentFit="contain" style={{ width: 384, height: '100%' }} />
  </View>
);
