import { Alert } from 'react-native';
import type { AskTester } from './types';

/** Android shows three buttons at most. */
export const askTester: AskTester = (title, answers) =>
  new Promise((resolve) => {
    const buttons = (Object.keys(answers) as (keyof typeof answers)[]).map((answer) => ({
      text: answers[answer],
      onPress: () => resolve(answer),
    }));
    Alert.alert(title, 'This build has no connection to the real service. What should it answer?', buttons, {
      cancelable: true,
      onDismiss: () => resolve(null),
    });
  });
