export type Outcome = 'success' | 'refusal' | 'cancel';

export const outcomes: readonly { readonly outcome: Outcome; readonly label: string }[] = [
  { outcome: 'success', label: 'Sign in' },
  { outcome: 'refusal', label: 'Refuse' },
  { outcome: 'cancel', label: 'Cancel' },
];
