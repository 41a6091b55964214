import { format } from 'date-fns/format';
import { log } from '@/services/errorTracking/log';
import { AuthToken } from '@/services/storage/AuthToken';
import type { KeyValueStorageService } from '@/services/storage/KeyValueStorageService';

/** In milliseconds: two days. */
const age = 172_800_000;

/** The next request finds a token that has ended, and renews it first. */
export function expireToken(storage: Pick<KeyValueStorageService, 'getAuthToken' | 'saveAuthToken'>): void {
  const token = storage.getAuthToken();
  if (!token) return;
  const { refreshToken, tokenType } = token;
  const expiresAt = Date.now() - age;
  storage.saveAuthToken(new AuthToken({ accessToken: 'expired', refreshToken, tokenType, expiresAt }));
  log.d(`Token expired - ${format(expiresAt, 'y-MM-dd  H:m')}`);
}
