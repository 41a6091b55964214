/** The account as GET auth/me answers it and POST account/update takes it back. */
export interface Profile {
  id: number;
  hash: string;
  email: string;
  isTester: boolean;
  firstName: string;
  lastName: string;
  street: string;
  /** "12/3" is house 12, flat 3. */
  houseNumber: string;
  city: string;
  postCode: string;
  phone: string;
  /** dd.MM.yyyy */
  birthDate: string | null;
  newsletterAgreement: boolean;
  eInvoiceAgreement: boolean;
}

export interface Account {
  profile: Profile;
  /** Null for accounts that only sign in through another service. */
  password: { salt: string; hash: string } | null;
  isRemoved: boolean;
  vendorIds: Record<string, unknown>;
}

/** Times are milliseconds since 1970. */
export interface AccessToken {
  accountId: number;
  expiresAt: number;
}

export interface RefreshToken {
  accountId: number;
  /** Set once a renewal has used the token. */
  usedAt?: number;
}

export interface EditorSession {
  accountId: number;
}

export interface TokenReply {
  accessToken: string;
  refreshToken: string;
  tokenType: 'Bearer';
  /** Seconds. */
  expiresIn: number;
}
