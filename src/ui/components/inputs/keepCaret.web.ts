import type { TextInputProps } from 'react-native';

const isSeparator = (sign: string | undefined) => sign !== undefined && !/[\p{L}\p{N}]/u.test(sign);

/** Where the same letters and digits end in `text` as in what was typed before the caret. Some of them may be refused. */
function findCaret(typed: string, text: string): number {
  let caret = 0;
  for (const sign of typed.toLowerCase().split('')) {
    let index = caret;
    while (text[index]?.toLowerCase() !== sign && isSeparator(text[index])) index += 1;
    if (text[index]?.toLowerCase() === sign) caret = index + 1;
  }
  return caret;
}

/** Browsers move the caret to the end of a text that the app has rewritten, as one with a mask or in capitals. */
export const keepCaret: TextInputProps = {
  onChange({ target, nativeEvent }) {
    const field = target as unknown as HTMLInputElement;
    const { value: typed, selectionStart } = field;
    // Safari would give the focus to a field that it fills in by itself.
    if (field !== document.activeElement || selectionStart === null || selectionStart === typed.length) return;
    const isDeletingForward = (nativeEvent as unknown as InputEvent).inputType === 'deleteContentForward';
    // Once React has put the app's text into the field.
    queueMicrotask(() => {
      const { value: text } = field;
      if (text === typed) return;
      let caret = findCaret(typed.slice(0, selectionStart), text);
      // Before a hyphen that comes back at once, the key would delete nothing else.
      while (isDeletingForward && isSeparator(text[caret])) caret += 1;
      field.setSelectionRange(caret, caret);
    });
  },
};
