import { Alert } from 'react-native';
import type { Outcome } from './outcomes';
import { outcomes } from './outcomes';

export const chooseOutcome = (service: string): Promise<Outcome> =>
  new Promise((resolve) => {
    const buttons = outcomes.map(({ outcome, label }) => ({ text: label, onPress: () => resolve(outcome) }));
    Alert.alert(
      `${service} sign-in`,
      'This build has no connection to the real service. What should it answer?',
      buttons,
      {
        onDismiss: () => resolve('cancel'),
      },
    );
  });
