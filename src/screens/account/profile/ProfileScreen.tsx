/*
 * Shows the account's e-mail address, links to the two edit forms, the accepted terms, and the
 * buttons for signing out and removing the account. What it draws of the account comes from the
 * user store, which both screen components observe, so a fetched or changed account appears
 * without local state. Signing out starts right here, while removal only opens a screen that asks
 * first.
 */
import { useRouter } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/t';
import { device } from '@/platform/device';
import { useStores } from '@/stores/useStores';
import { Button } from '@/ui/components/controls/Button';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { GrayIcon } from '@/ui/components/pictures/GrayIcon';
import { BodyBold, BodyNormal, CaptionNormal } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { NewsletterConsent } from '../consents/NewsletterConsent';
import { TermsConsent } from '../consents/TermsConsent';
import { ButtonBoxWithArrow } from './ButtonBoxWithArrow';
import { useMissingUser } from './useMissingUser';

/**
 * Shared by the two buttons at the end of the screen. `as const` keeps "link", "small" and
 * "flex-start" as literal types; as plain strings they could not be spread into props that accept
 * only certain values.
 */
const textButton = {
  type: 'link',
  size: 'small',
  style: { alignSelf: 'flex-start' },
} as const;

export const ProfileScreen = observer(function ProfileScreen() {
  const { authStore, userStore } = useStores();
  const { gray } = useTheme().color;
  // Added to the lower padding so that the end of the content can scroll clear of the system's
  // area: an inset of 34 gives 16 + 34 = 50.
  const { bottom } = useSafeAreaInsets();
  const router = useRouter();
  // Runs as an effect after the first render, so the screen must also draw without an account;
  // hence the fallbacks for the e-mail address and the consent.
  useMissingUser();

  return (
    <LoadingStateSwitcher
      loadingState={userStore.fetchUserLoadingState}
      shouldRenderChildren
      tryAgainCallback={() => void userStore.fetchUser()}
    >
      <ScrollView
        alwaysBounceVertical={false}
        contentContainerStyle={{ flexGrow: 1, padding: 16, paddingBottom: 16 + bottom, gap: 12 }}
      >
        <View style={{ flexDirection: 'row', justifyContent: 'center', gap: 8, paddingVertical: 12 }}>
          <GrayIcon source="icon_envelope" size={24} />
          <BodyNormal style={{ flexShrink: 1 }}>{userStore.user?.email ?? ''}</BodyNormal>
        </View>
        <ButtonBoxWithArrow
          title={t('profile:personalData.text')}
          icon="icon_personal_data"
          href="/profile/personal-data"
        />
        <ButtonBoxWithArrow title={t('profile:addressData.text')} icon="icon_home" href="/profile/personal-address" />
        <ProfileTerms />
        <View style={{ height: 1, marginVertical: 8, backgroundColor: gray[200] }} />
        <Button
          {...textButton}
          leftIcon={<GrayIcon source="icon_logout" size={20} />}
          title={t('profile:logoutButton.title')}
          onPress={() => void authStore.signOut()}
        />
        <Button
          {...textButton}
          role="link"
          leftIcon={<GrayIcon source="icon_x_circled" size={20} />}
          title={t('profile:removeAccountButton.title')}
          onPress={() => router.navigate('/profile/remove-account')}
        />
        <CaptionNormal style={{ marginTop: 'auto', paddingTop: 24, textAlign: 'center' }}>
          {t('profile:appVersion.text', { version: device.appVersion })}
        </CaptionNormal>
      </ScrollView>
    </LoadingStateSwitcher>
  );
});

/** What the person has agreed to. Only the newsletter can be taken back. */
const ProfileTerms = observer(function ProfileTerms() {
  // The switch keeps no state of its own here: it shows what the account says, and a press only
  // asks the store to change that. Without an account it shows as not given.
  const { userStore } = useStores();
  return (
    <View style={{ marginTop: 12 }}>
      <BodyBold role="heading">{t('profile:acceptedTerms.text')}</BodyBold>
      <TermsConsent checked disabled />
      <NewsletterConsent
        checked={userStore.user?.newsletterAgreement ?? false}
        onChange={(isGiven) => void userStore.toggleNewsletterAgreement(isGiven)}
      />
    </View>
  );
});
