import type { PaymentOptionOwner } from './types';

type Fields = readonly (readonly [name: string, value: string | number])[];

/** As forms are sent: "+" for a blank. Phones have no `URLSearchParams` that does it in full. */
const encode = (value: string | number) =>
  encodeURIComponent(value)
    .replace(/[!'()~]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`)
    .replaceAll('%20', '+');

export const encodeForm = (fields: Fields): string =>
  fields.map(([name, value]) => `${encode(name)}=${encode(value)}`).join('&');

export const getAmount = ({ balance }: Pick<PaymentOptionOwner, 'balance'>): number => Math.abs(balance?.value ?? 0);

/** What both kinds of payment through the query of a gate page tell of the order, in the order that the gate signs. */
export const getOrderFields = (id: unknown, owner: PaymentOptionOwner): Fields => [
  ['id', Number(id)],
  ['amount', getAmount(owner)],
  ['currency', owner.balance?.currency ?? ''],
  ['description', owner.description],
  ['control', owner.description],
];

export function getBuyerFields({ userStore: { user } }: PaymentOptionOwner): Fields {
  // "12/3" is flat 3 in house 12.
  const [house, flat] = (user?.houseNumber ?? '').split('/');
  return [
    ['firstname', user?.firstName ?? ''],
    ['lastname', user?.lastName ?? ''],
    ['email', user?.email ?? ''],
    ['street', user?.street ?? ''],
    ['street_n1', house ?? ''],
    ['street_n2', flat ?? ''],
    ['city', user?.city ?? ''],
    ['postcode', user?.postCode ?? ''],
    ['phone', user?.phone ?? ''],
  ];
}
