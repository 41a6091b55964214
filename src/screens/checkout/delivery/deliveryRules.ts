import { z } from 'zod';
import { addressRules, personRules } from '@/screens/form/contactRules';

const { phone, ...name } = personRules('deliveryAddress');

export const deliveryAddressSchema = z.object({ ...name, ...addressRules('deliveryAddress'), phone });

/** The networks of pickup points print only these letters. The first character is free. */
const printableName = /^\S[A-Za-zÀ-ÖØ-öø-ÿąćęłńóśźżĄĆĘŁŃÓŚŹŻ -]+$/u;

export const pickupRecipientSchema = z.object(personRules('pickupDeliveryData', printableName));
