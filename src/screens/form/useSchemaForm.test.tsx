import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { z } from 'zod';
import { RootStoreProvider } from '@/stores/useStores';
import { useSchemaForm } from './useSchemaForm';

test('a form is sent once for two taps that come before it is drawn again, and can be sent again afterwards', async () => {
  const endings: (() => void)[] = [];
  const onSubmit = vi.fn<() => Promise<void>>(() => new Promise((resolve) => endings.push(resolve)));
  const schema = z.object({ name: z.string() });
  const { result } = renderHook(() => useSchemaForm({ schema, defaultValues: { name: 'Anna' }, onSubmit }), {
    wrapper: ({ children }) => <RootStoreProvider value={{ services: {} } as never}>{children}</RootStoreProvider>,
  });
  const { submit } = result.current;
  submit();
  submit();
  await vi.waitFor(() => expect(endings).toHaveLength(1));
  submit();
  await act(async () => endings[0]?.());
  expect(onSubmit).toHaveBeenCalledTimes(1);
  submit();
  await vi.waitFor(() => expect(endings).toHaveLength(2));
});
