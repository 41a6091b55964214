import { observer } from 'mobx-react-lite';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { ContactInputs } from '@/screens/form/ContactInputs';
import { useSchemaForm } from '@/screens/form/useSchemaForm';
import type { User } from '@/stores/user/User';
import { useStores } from '@/stores/useStores';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { DeliveryFormLayout } from './DeliveryFormLayout';
import { pickupRecipientSchema } from './deliveryRules';
import { useEarlierSteps } from './useEarlierSteps';
import { useTypedTexts } from './useTypedTexts';

const names = ['firstName', 'lastName', 'phone'] as const;

const readRecipient = (user: User | null) => ({
  firstName: user?.firstName ?? '',
  lastName: user?.lastName ?? '',
  phone: user?.phone ?? '',
});

/** Who collects the parcel. */
export const PickupDeliveryDataScreen = observer(function PickupDeliveryDataScreen() {
  const { deliveryStore, userStore } = useStores();
  const { pickupPointDetails } = deliveryStore;
  useEarlierSteps(pickupPointDetails.provider !== null);
  const form = useSchemaForm({
    schema: pickupRecipientSchema,
    defaultValues: readRecipient(userStore.user),
    async onSubmit(values) {
      pickupPointDetails.assignPersonalData(values);
      router.navigate('/cart/pickup-point');
    },
  });
  const accountState = useTypedTexts('recipient', form, pickupRecipientSchema, readRecipient);

  return (
    <LoadingStateSwitcher loadingState={accountState} shouldRenderChildren>
      <DeliveryFormLayout
        title={t('pickupDeliveryData:description.text')}
        buttonTitle={t('pickupDeliveryData:goToPickupPointButton.title')}
        accountState={accountState}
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
    </LoadingStateSwitcher>
  );
});
