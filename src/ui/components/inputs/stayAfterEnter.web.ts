import type { TextInputProps } from 'react-native';
import { hasMouse } from '@/ui/components/touch/hasMouse';

/**
 * Browsers know only the older name of `submitBehavior`. Leaving the field puts a phone's keyboard away; on a laptop it
 * would only lose the place of whoever has to correct something, and lead out of an open sheet.
 */
export const stayAfterEnter = (submitBehavior: TextInputProps['submitBehavior']): TextInputProps => ({
  blurOnSubmit: (submitBehavior ?? 'blurAndSubmit') === 'blurAndSubmit' && !hasMouse(),
});
