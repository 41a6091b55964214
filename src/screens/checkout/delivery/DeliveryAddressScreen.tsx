import { useFocusEffect } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { ContactInputs } from '@/screens/form/ContactInputs';
import { formatPostCode } from '@/screens/form/contactRules';
import { useSchemaForm } from '@/screens/form/useSchemaForm';
import type { User } from '@/stores/user/User';
import { useStores } from '@/stores/useStores';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { DeliveryFormLayout } from './DeliveryFormLayout';
import { deliveryAddressSchema } from './deliveryRules';
import { useDeliveryFailure } from './useDeliveryFailure';
import { useEarlierSteps } from './useEarlierSteps';
import { useStepAfterDelivery } from './useStepAfterDelivery';
import { useTypedTexts } from './useTypedTexts';

const names = ['firstName', 'lastName', 'street', 'houseNumber', 'postCode', 'city', 'phone'] as const;

const readAddress = (user: User | null) => ({
  firstName: user?.firstName ?? '',
  lastName: user?.lastName ?? '',
  street: user?.street ?? '',
  houseNumber: user?.houseNumber ?? '',
  postCode: formatPostCode(user?.postCode ?? ''),
  city: user?.city ?? '',
  phone: user?.phone ?? '',
});

/** Where the courier goes. */
export const DeliveryAddressScreen = observer(function DeliveryAddressScreen() {
  const { cartStore, deliveryStore, userStore, services } = useStores();
  const { providers, selectedProvider, getDeliveryProvidersLoadingState, updateDeliverLoadingState } = deliveryStore;
  const failure = useDeliveryFailure();
  const goOn = useStepAfterDelivery();
  // The shop may also have nothing to choose from.
  const areProvidersHere = providers.length > 0 || getDeliveryProvidersLoadingState === LoadingState.DONE;
  // The browser's forward button leads here from a pickup, too.
  useEarlierSteps(areProvidersHere && !selectedProvider?.isPickupPoint);
  useFocusEffect(useCallback(() => services.analytics.openDeliveryForm(), [services]));

  const form = useSchemaForm({
    schema: deliveryAddressSchema,
    defaultValues: readAddress(userStore.user),
    async onSubmit(values, asSent) {
      if ((await deliveryStore.updateDelivery(values)) && asSent()) goOn(values);
    },
  });
  const accountState = useTypedTexts('address', form, deliveryAddressSchema, readAddress);

  return (
    <LoadingStateSwitcher
      {...failure}
      loadingState={LoadingStateUtil.getCombinedState([accountState, failure.loadingState])}
      shouldRenderChildren
    >
      <DeliveryFormLayout
        title={t('deliveryAddress:formTitle.text')}
        buttonTitle={
          cartStore.areOnlyWebOrdersSelected
            ? t('deliveryAddress:goToSummaryButton.title')
            : t('deliveryAddress:sendButton.title')
        }
        buttonLoadingState={updateDeliverLoadingState}
        accountState={accountState}
        submit={form.submit}
      >
        {(submit) => (
          <ContactInputs
            {...form}
            names={names}
            getPlaceholder={(name) =>
              t(`deliveryAddress:${name === 'postCode' ? 'postalCode' : name}Input.placeholder`)
            }
            submit={submit}
          />
        )}
      </DeliveryFormLayout>
    </LoadingStateSwitcher>
  );
});
