import { type Mock, vi } from 'vitest';
import { keyValueStores } from '@/platform/keyValueStore';
import { type ApiErrorBody, ApiProblem, type ApiResponse } from '@/services/api/ApiResponse';
import { HttpUtil } from '@/services/api/HttpUtil';
import type { AppServices } from '@/services/AppServices';
import { KeyValueStorageService } from '@/services/storage/KeyValueStorageService';

/** An object whose every member is a mock, made when it is first read. */
const mocks = (known: object = {}): Record<string, Mock> => {
  const members = new Map<PropertyKey, unknown>(Object.entries(known));
  const read = (_target: object, name: PropertyKey) => {
    if (!members.has(name)) members.set(name, vi.fn<() => void>());
    return members.get(name);
  };
  return new Proxy({}, { get: read }) as Record<string, Mock>;
};

export const answer = <Data>(data: Data): ApiResponse<Data> =>
  ({ ok: true, problem: null, status: 200, data }) as ApiResponse<Data>;

export const refusal = (status: number, data: ApiErrorBody = {}): ApiResponse<never> => ({
  ok: false,
  problem: HttpUtil.getProblemFromStatus(status),
  status,
  data,
  originalError: new Error(`Status ${status}`),
});

export const noNetwork: ApiResponse<never> = {
  ok: false,
  problem: ApiProblem.NETWORK_ERROR,
  originalError: new Error('Network Error'),
};

/** What a mocked method was called with, call by call. */
export const callsOf = (service: object, method: string): unknown[][] =>
  (service as Record<string, Mock>)[method]?.mock.calls ?? [];

/** Services with an empty storage that works, and mocks for all that leaves the app. */
export function fakeServices(api: object = {}) {
  for (const name of ['global-app-storage', 'user-anonymous-storage', 'global-app-photo-storage', 'user-7-storage']) {
    keyValueStores.open(name).clearAll();
  }
  const services = {
    storage: new KeyValueStorageService(),
    errorTracking: mocks(),
    experiments: mocks(),
    analytics: mocks({ advertisementIdentificationEnabled: true }),
    api: mocks({ updateUserAnalyticsSettings: vi.fn<() => unknown>(async () => answer(null)), ...api }),
    mediaLibrary: mocks({ getPermissions: async () => ({ status: 'undetermined', accessPrivileges: 'none' }) }),
    photoAnalyser: mocks(),
    localNotifications: mocks(),
  };
  return services as unknown as AppServices;
}

/** What `keyValueStores.flush` answers on a full phone. */
export const refuseAll = async (name = ''): Promise<string[]> => keyValueStores.open(name).getAllKeys();
