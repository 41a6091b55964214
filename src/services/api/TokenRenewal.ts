import { addMonths } from 'date-fns/addMonths';
import type { AuthToken } from '@/services/storage/AuthToken';

export interface TokenStorage {
  getAuthToken(): AuthToken | null;
}

/** Answers whether a new token was stored. */
export type RefreshTokenMethod = () => Promise<boolean>;

/**
 * Keeps the signed-in person's token fresh, with one renewal at a time for all requests: those that find the
 * token near its end and those that were refused share it, since a refresh token may serve only once.
 */
export class TokenRenewal {
  private renewal: Promise<boolean> | null = null;
  private recovery: Promise<boolean> | null = null;

  constructor(
    private readonly refreshToken: RefreshTokenMethod,
    private readonly storage: TokenStorage,
  ) {}

  /** Waits for a renewal when the token ends within a month. The request goes on whatever it answered. */
  async renewBeforeEnd(): Promise<void> {
    const token = this.storage.getAuthToken();
    if (token && token.expiresAt < addMonths(Date.now(), 1).getTime()) await this.renew();
  }

  /** False when a renewal after a refusal was under way and failed: a new request would be refused as well. */
  async waitForRecovery(): Promise<boolean> {
    return (await this.recovery?.catch(() => false)) ?? true;
  }

  /** After the refusal of a request with `refused`: answers whether it is worth sending again. */
  recover(refused: AuthToken | null): Promise<boolean> {
    const stored = this.storage.getAuthToken();
    if (!stored) return Promise.resolve(false);
    // The refusal was late: a newer token has come in since the request went out.
    if (stored.accessToken !== refused?.accessToken) return Promise.resolve(true);
    this.recovery ??= this.renew().finally(() => (this.recovery = null));
    return this.recovery;
  }

  private renew(): Promise<boolean> {
    this.renewal ??= this.refreshToken().finally(() => (this.renewal = null));
    return this.renewal;
  }
}
