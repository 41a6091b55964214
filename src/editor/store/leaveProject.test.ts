/*
 * Runs `leaveProject` against a small store and checks three things at once: its answer, how often
 * the screens closed and which question was shown. `leave` turns a situation into that list, with
 * navigation mocked so that the question is answered as soon as it opens. The last test holds back
 * the end of the screen transition to check the order of the steps on iOS.
 */
import { Platform } from 'react-native';
import { expect, test, vi } from 'vitest';
import { EditorMode } from '@/common/EditorMode';
import { Utilities } from '@/common/Utilities';
import { NavigationPromises } from '@/platform/navigationPromises';
import { router } from '@/platform/router';
import { tellEndOfTransition } from '@/platform/screenTransition';
import { leaveProject } from './leaveProject';

// `askToLeave` waits for this after each question; here it is over at once.
vi.mock('@/platform/wayBack', () => ({ endOfWayBack: async () => undefined }));

interface Situation {
  isKept?: boolean;
  mode?: EditorMode;
  chosen?: string[];
  isAlwaysAsked?: boolean;
  isCovered?: boolean;
  isOpen?: boolean;
  answer?: boolean;
}

const saved = '/editor/close-editor-confirmation';
const lost = `${saved}?isLost=true`;

/** Whether the project made room, and what its customer was asked. */
async function leave({ isKept, mode = EditorMode.NEW, chosen = [], isOpen, answer, ...options }: Situation) {
  const questions: unknown[] = [];
  // Records the address of the question and answers it within the same call. Without an `answer`
  // in the situation the customer agrees to leave.
  vi.mocked(router.navigate).mockImplementation((question) => {
    questions.push(question);
    NavigationPromises.resolveNavigationPromise('confirmEditorUnmount', answer ?? true);
  });
  // `leaveProject` waits for this promise after closing the screens, so a mock that only counted
  // its calls would leave it waiting forever.
  const closeScreens = vi.fn<() => void>(() => NavigationPromises.resolveNavigationPromise('editorUnmount', undefined));
  const store = {
    mode,
    isEditorMounted: true,
    closeScreens: isOpen === false ? null : closeScreens,
    dependencies: {
      photoStore: { selection: { selectedPhotoIds: chosen } },
      myProjectsStore: { keepOpenProject: async () => isKept },
    },
  };
  const hasLeft = await leaveProject(store as never, options);
  // For example, `[true, 1, lost]` means that there is room, the screens closed once and the one
  // question warned of a loss. A list that ends after the number means that nothing was asked.
  return [hasLeft, closeScreens.mock.calls.length, ...questions];
}

test.each<[string, Situation, unknown[]]>([
  ['a kept project closes without a question', { isKept: true }, [true, 1]],
  [
    'and with one for somebody who may not have meant to leave',
    { isKept: true, isAlwaysAsked: true },
    [true, 1, saved],
  ],
  ['an empty project is no loss', {}, [true, 1]],
  ['a full phone keeps nothing', { isKept: false }, [true, 1, lost]],
  ['changes to a project of the cart get lost', { mode: EditorMode.EDIT_FROM_CART }, [true, 1, lost]],
  ['so do chosen photos', { chosen: ['1'], isAlwaysAsked: true }, [true, 1, lost]],
  ['also those chosen for a project that is kept', { isKept: true, chosen: ['1'] }, [true, 1, lost]],
  ['whoever wants to stay does', { chosen: ['1'], answer: false }, [false, 0, lost]],
  ['a kept project stays below what opens above it', { isKept: true, chosen: ['1'], isCovered: true }, [true, 0]],
  ['one of the cart does not', { mode: EditorMode.EDIT_FROM_CART, isCovered: true }, [true, 1, lost]],
  ['where no project is open there is room', { isOpen: false, isAlwaysAsked: true }, [true, 0]],
])('%s', async (_case, situation, expected) => {
  expect(await leave(situation)).toEqual(expected);
});

test('on an iPhone the question is gone before the screens below it close', async () => {
  const system = vi.spyOn(Platform, 'OS', 'get').mockReturnValue('ios');
  const end = vi.fn<() => void>();
  const leaving = leave({ chosen: ['1'] }).finally(end);
  // Gives the flow time to get through the question and reach the wait for the transition, where
  // it has to stop until `tellEndOfTransition` is called.
  await Utilities.sleep(10);
  expect(end).not.toHaveBeenCalled();
  tellEndOfTransition();
  expect(await leaving).toEqual([true, 1, lost]);
  system.mockRestore();
});
