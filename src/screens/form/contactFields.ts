import type { TextInputProps } from '@/ui/components/inputs/TextInput';

const next = { returnKeyType: 'next', submitBehavior: 'submit' } as const;
const words = { autoCapitalize: 'words', ...next } as const;
const code = {
  keyboardType: 'numbers-and-punctuation',
  autoCapitalize: 'none',
  autoCorrect: false,
  spellCheck: false,
  autoComplete: 'off',
  ...next,
} as const;

/** How the keyboard and the phone's own address book help with each field. The phone number comes last. */
export const contactFields = {
  firstName: { ...words, textContentType: 'givenName', autoComplete: 'name-given' },
  lastName: { ...words, textContentType: 'familyName', autoComplete: 'name-family' },
  street: { ...words, textContentType: 'streetAddressLine1', autoComplete: 'street-address' },
  houseNumber: { ...code, textContentType: 'streetAddressLine2' },
  postCode: { ...code, autoCapitalize: 'characters', textContentType: 'postalCode' },
  city: { ...words, textContentType: 'addressCity', autoComplete: 'address-line2' },
  phone: {
    keyboardType: 'phone-pad',
    autoCapitalize: 'none',
    textContentType: 'telephoneNumber',
    autoComplete: 'tel',
    returnKeyType: 'done',
  },
} as const satisfies Record<string, TextInputProps>;
