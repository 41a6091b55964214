import { act, renderHook } from '@testing-library/react';
import { flow } from 'mobx';
import type { ReactNode } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { toast } from '@/platform/toast';
import { RootStoreProvider } from '@/stores/useStores';
import { navigation } from '../../../tests/expo-router';
import { useFillProject } from './useFillProject';

const messages: string[] = [];
toast.attachHost({ show: ({ text1 }) => messages.push(text1) });
const steps: string[] = [];
beforeEach(() => {
  steps.length = messages.length = 0;
  navigation.jumpTo.mockImplementation((tab: string) => steps.push(`turn to ${tab}`));
  navigation.reset.mockImplementation(({ index, routes }) => steps.push(`reset to ${routes[index].name}`));
});

interface Situation {
  chosen: number;
  adapts?: boolean;
  proposition?: { id: string } | null;
}

/** A project of 10 to 20 photos that holds 4 already. */
async function pressNext({ chosen, adapts = true, proposition = null }: Situation) {
  const note = (text: string) => () => void steps.push(text);
  const stores = {
    services: { analytics: { logEvent: vi.fn<() => void>() }, errorTracking: { logError: vi.fn<() => void>() } },
    photoStore: { selection: { numberOfSelectedPhotos: chosen }, deleteVirtualAlbums: note('delete album') },
    editorStore: {
      isEditorMounted: true,
      photosLimits: { min: 10, max: 20 },
      presentation: { numberOfUsedPhotos: 4, markAsOpened: note('mark as opened') },
      // oxlint-disable-next-line require-yield -- a flow can be cancelled
      adaptProject: flow(function* () {
        steps.push('adapt');
        return adapts;
      }),
    },
    smartStore: {
      autoCreation: {
        getSelectedProposition: () => proposition,
        markPropositionAsUsed: (id: string) => steps.push(`used ${id}`),
      },
    },
  };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <RootStoreProvider value={stores as never}>{children}</RootStoreProvider>
  );
  const { result } = renderHook(useFillProject, { wrapper });
  await act(() => result.current());
}

test('with too few photos it only says how many are missing', async () => {
  await pressNext({ chosen: 3 });
  expect(messages).toEqual(['Select at least 10 photos (3 more)']);
  expect(steps).toEqual([]);
});

test.each<[string, Situation, string[]]>([
  ['exactly the minimum is enough', { chosen: 6 }, ['adapt', 'turn to presentation', 'mark as opened']],
  ['a project that could not be filled stays closed', { chosen: 9, adapts: false }, ['adapt']],
  [
    'a proposition is used up, and the gallery starts anew',
    { chosen: 9, proposition: { id: '7' } },
    ['adapt', 'reset to presentation', 'delete album', 'used 7', 'mark as opened'],
  ],
])('%s', async (_title, situation, expected) => {
  await pressNext(situation);
  expect(steps).toEqual(expected);
});
