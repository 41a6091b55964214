import { when } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { LoadingState } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { ContactInputs } from '@/screens/form/ContactInputs';
import { useSchemaForm } from '@/screens/form/useSchemaForm';
import { useStores } from '@/stores/useStores';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { DeliveryFormLayout } from './DeliveryFormLayout';
import { pickupRecipientSchema } from './deliveryRules';
import { useEarlierSteps } from './useEarlierSteps';

const { LOADING, DONE } = LoadingState;

const names = ['firstName', 'lastName', 'phone'] as const;

/** Who collects the parcel. */
export const PickupDeliveryDataScreen = observer(function PickupDeliveryDataScreen() {
  const { deliveryStore, userStore } = useStores();
  const { pickupPointDetails } = deliveryStore;
  const [isFilled, setFilled] = useState(false);
  useEarlierSteps(pickupPointDetails.provider !== null);

  useEffect(() => {
    const fill = async () => {
      if (userStore.fetchUserLoadingState === LOADING) await when(() => userStore.fetchUserLoadingState !== LOADING);
      else if (!userStore.user) await userStore.fetchUser();
      pickupPointDetails.assignPersonalData(userStore.user ?? {});
      setFilled(true);
    };
    void fill();
  }, [pickupPointDetails, userStore]);

  return (
    <LoadingStateSwitcher loadingState={isFilled ? DONE : LOADING}>
      <PickupRecipientForm />
    </LoadingStateSwitcher>
  );
});

function PickupRecipientForm() {
  const { pickupPointDetails } = useStores().deliveryStore;
  const { firstName, lastName, phoneNumber } = pickupPointDetails;
  const form = useSchemaForm({
    schema: pickupRecipientSchema,
    defaultValues: { firstName: firstName ?? '', lastName: lastName ?? '', phone: phoneNumber ?? '' },
    async onSubmit(values) {
      pickupPointDetails.assignPersonalData(values);
      router.navigate('/cart/pickup-point');
    },
  });
  return (
    <DeliveryFormLayout
      title={t('pickupDeliveryData:description.text')}
      buttonTitle={t('pickupDeliveryData:goToPickupPointButton.title')}
      submit={form.submit}
    >
      {(submit) => (
        <ContactInputs
          {...form}
          names={names}
          getPlaceholder={(name) => t(`pickupDeliveryData:${name}Input.placeholder`)}
          submit={submit}
        />
      )}
    </DeliveryFormLayout>
  );
}
