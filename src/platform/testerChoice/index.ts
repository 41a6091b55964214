import { Alert } from 'react-native';
import type { AskTester, ShowVendorMessage } from './types';

/** Android draws no more. */
const mostButtons = 3;

export const askTester: AskTester = (title, answers) =>
  new Promise((resolve) => {
    const ask = (names: readonly (keyof typeof answers)[]): void => {
      const isTooLong = names.length > mostButtons;
      const shown = isTooLong ? names.slice(0, mostButtons - 1) : names;
      const buttons = shown.map((answer) => ({ text: answers[answer], onPress: () => resolve(answer) }));
      if (isTooLong) buttons.push({ text: 'More …', onPress: () => ask(names.slice(shown.length)) });
      Alert.alert(title, 'This build has no connection to the real service. What should it answer?', buttons, {
        cancelable: true,
        onDismiss: () => resolve(null),
      });
    };
    ask(Object.keys(answers) as (keyof typeof answers)[]);
  });

export const showVendorMessage: ShowVendorMessage = (message) =>
  new Promise((resolve) => {
    const close = () => resolve();
    Alert.alert('', message, [{ text: 'OK', onPress: close }], { cancelable: true, onDismiss: close });
  });
