import { expect, test } from 'vitest';
import { Env, readEnv } from './Env';

test('the first missing setting stops the start, also one that no code reads', () => {
  expect(readEnv({ ...Env })).toEqual(Env);
  expect(() => readEnv({ ...Env, APP_NAME: '', POSTHOG_HOST: undefined })).toThrow(/^APP_NAME is missing\.$/);
  expect(() => readEnv({ ...Env, ONE_SIGNAL_MODE: '' })).toThrow(/^ONE_SIGNAL_MODE is missing\.$/);
});
