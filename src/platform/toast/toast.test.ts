import { expect, test } from 'vitest';
import { toast } from '.';

test('messages raised before the host is mounted wait and show once, in order', () => {
  const shown: string[] = [];
  toast.show({ type: 'warning', text1: 'first' });
  toast.show({ type: 'info', text1: 'second' });

  const detach = toast.attachHost({ show: ({ text1 }) => shown.push(text1) });
  expect(shown).toEqual(['first', 'second']);

  detach();
  toast.show({ type: 'info', text1: 'between two hosts' });
  toast.attachHost({ show: ({ text1 }) => shown.push(text1) });
  expect(shown).toEqual(['first', 'second', 'between two hosts']);

  const closeDialog = toast.attachHost({ show: ({ text1 }) => shown.push(`dialog: ${text1}`) });
  toast.show({ type: 'info', text1: 'over the app' });
  closeDialog();
  toast.show({ type: 'info', text1: 'in the app' });
  expect(shown.slice(3)).toEqual(['dialog: over the app', 'in the app']);
});
