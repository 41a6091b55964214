export interface AuthTokenJson {
  readonly accessToken: string;
  readonly refreshToken: string;
  readonly tokenType: string;
  /** In seconds from now, as the back end answers. */
  readonly expiresIn?: number;
  /** In milliseconds since the epoch, as stored. */
  readonly expiresAt?: number;
}

/** The credentials of the signed-in user. */
export class AuthToken {
  readonly accessToken: string;
  readonly refreshToken: string;
  readonly tokenType: string;
  /** When the access token ends, in milliseconds since the epoch. */
  readonly expiresAt: number;

  constructor(json: AuthTokenJson) {
    this.accessToken = json.accessToken;
    this.refreshToken = json.refreshToken;
    this.tokenType = json.tokenType;
    this.expiresAt = json.expiresIn === undefined ? (json.expiresAt ?? 0) : Date.now() + json.expiresIn * 1000;
  }
}
