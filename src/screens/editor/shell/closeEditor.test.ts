/*
 * Checks the order in which closeEditor keeps the project, empties the stores and answers whoever
 * awaits the unmount, and which toast follows. The helper runs it on stub stores that write their
 * names into a list, while keepOpenProject is swapped per test.
 */
import { expect, test, vi } from 'vitest';
import { installTexts } from '@/i18n/t';
import { NavigationPromises } from '@/platform/navigationPromises';
import { toast } from '@/platform/toast';
import { closeEditor } from './closeEditor';

// The tests compare finished English messages, so the texts must be there before the first one
// runs.
await installTexts('en', 'quillmere');

interface Situation {
  keepOpenProject?: () => Promise<boolean | undefined>;
}

/** What happens in which order, and what is said of it. */
async function close({ keepOpenProject = async () => true }: Situation = {}) {
  const steps: string[] = [];
  const messages: string[] = [];
  const note = (text: string) => () => void steps.push(text);
  // Noted when the writing begins, not when it ends, so a writing still under way shows up in the
  // steps too.
  const keep = () => {
    steps.push('keep');
    return keepOpenProject();
  };
  vi.spyOn(toast, 'show').mockImplementation(({ type, text1 }) => void messages.push(`${type}: ${text1}`));
  // Created before closeEditor runs, which resolves it by name as its last step.
  void NavigationPromises.createNavigationPromise('editorUnmount').then(note('tell who waits'));
  closeEditor({
    editorStore: { project: { id: 'p1' }, dispose: note('empty the editor') },
    photoStore: { selection: { dispose: note('empty the selection') } },
    myProjectsStore: { keepOpenProject: keep },
    submitOrderStore: { resetLoadingState: note('reset the submission') },
  } as never);
  await vi.waitFor(() => expect(steps).toContain('tell who waits'));
  // One more turn of the event loop lets a toast that follows the writing appear. Without it, a
  // test that expects silence could pass too early.
  await new Promise((resolve) => setTimeout(resolve));
  return { steps, messages };
}

const closing = ['empty the selection', 'empty the editor', 'reset the submission', 'tell who waits'];

test('a project is kept before the stores are emptied, which does not wait for the writing', async () => {
  // Held open by hand: all five steps must be done while the writing is pending, and the message
  // may come only after it ends.
  let endWriting!: (isKept: boolean) => void;
  const writing = new Promise<boolean>((resolve) => (endWriting = resolve));
  const { steps, messages } = await close({ keepOpenProject: () => writing });
  expect(steps).toEqual(['keep', ...closing]);
  expect(messages).toEqual([]);
  endWriting(true);
  await vi.waitFor(() => expect(messages).toEqual(['warning: Project saved']));
});

const failure = 'error: Your phone seems to be full. Changes are not saved.';

test('one that is not to be kept closes without a word', async () => {
  // Undefined differs from false here: a mere check for a falsy value would report a failure.
  expect((await close({ keepOpenProject: async () => undefined })).messages).toEqual([]);
});

test('a full storage is not reported as success', async () => {
  expect((await close({ keepOpenProject: async () => false })).messages).toEqual([failure]);
});
