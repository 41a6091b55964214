import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { useController } from 'react-hook-form';
import { expect, test, vi } from 'vitest';
import { z } from 'zod';
import { RootStoreProvider } from '@/stores/useStores';
import { useSchemaForm } from './useSchemaForm';

const wrapper = ({ children }: { children: ReactNode }) => (
  <RootStoreProvider value={{ services: {} } as never}>{children}</RootStoreProvider>
);
const schema = z.object({ name: z.string() });
const defaultValues = { name: 'Anna' };

test('a form is sent once for two taps that come before it is drawn again, and can be sent again afterwards', async () => {
  const endings: (() => void)[] = [];
  const onSubmit = vi.fn<() => Promise<void>>(() => new Promise((resolve) => endings.push(resolve)));
  const { result } = renderHook(() => useSchemaForm({ schema, defaultValues, onSubmit }), { wrapper });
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

test('a form knows what was corrected while it was being sent, but not what only follows the account', async () => {
  const sending: { values: object; asSent: () => boolean; end: () => void }[] = [];
  const onSubmit = (values: object, asSent: () => boolean) =>
    new Promise<void>((end) => void sending.push({ values, asSent, end }));
  const useNameForm = () => {
    const form = useSchemaForm({ schema, defaultValues, onSubmit });
    return { ...form, type: useController({ control: form.control, name: 'name' }).field.onChange };
  };
  const { result } = renderHook(useNameForm, { wrapper });
  const send = async (count: number) => {
    act(() => result.current.submit());
    await vi.waitFor(() => expect(sending).toHaveLength(count));
    return sending[count - 1]!;
  };

  const first = await send(1);
  act(() => result.current.resetField('name', { defaultValue: 'Anna Maria' }));
  expect([result.current.getValues('name'), first.asSent()]).toEqual(['Anna Maria', true]);
  act(() => {
    result.current.type('Hanna');
  });
  expect(first.asSent()).toBe(false);
  await act(async () => first.end());
  const second = await send(2);
  expect([second.values, second.asSent()]).toEqual([{ name: 'Hanna' }, true]);
});
