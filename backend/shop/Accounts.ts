import { createHash, randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import type { Controls } from '../control/Controls';
import { type Call, Refusal } from '../http/Router';
import type { Data, State } from '../state/State';
import type { Account, Profile, TokenReply } from './accountTypes';

/** What the app reads from the body of a refusal. */
export const refusalCode = { accountRemoved: 3, passwordRefused: 1000, wrongCredentials: 2000, emailUsed: 2001 };

const fingerprint = (secret: string) => createHash('sha256').update(secret).digest('hex');
const newSecret = () => randomBytes(32).toString('base64url');

function hashPassword(password: string) {
  const salt = randomBytes(16).toString('hex');
  return { salt, hash: scryptSync(password, salt, 32).toString('hex') };
}

export function newAccount(id: number, email: string, password: string | null, profile?: Partial<Profile>): Account {
  return {
    profile: {
      id,
      hash: randomBytes(8).toString('hex'),
      email,
      isTester: false,
      firstName: '',
      lastName: '',
      street: '',
      houseNumber: '',
      city: '',
      postCode: '',
      phone: '',
      birthDate: null,
      newsletterAgreement: false,
      eInvoiceAgreement: false,
      ...profile,
    },
    password: password === null ? null : hashPassword(password),
    isRemoved: false,
    vendorIds: {},
  };
}

/** The account that every fresh state has; it is documented, so that anybody can sign in. */
export function seedAccounts(data: Data): void {
  const anna = newAccount(1, 'anna@example.com', 'sunflower', {
    isTester: true,
    firstName: 'Anna',
    lastName: 'Kowalska',
    street: 'Lipowa',
    houseNumber: '12/3',
    city: 'Kraków',
    postCode: '30-001',
    phone: '600100200',
    birthDate: '14.05.1990',
    newsletterAgreement: true,
  });
  data.accounts.push(anna);
}

/** Accounts, their tokens and their sessions at the editor back end. */
export class Accounts {
  constructor(
    private readonly state: State,
    private readonly controls: Controls,
  ) {}

  byEmail(email: string): Account | undefined {
    const wanted = email.trim().toLowerCase();
    return this.state.data.accounts.find((account) => account.profile.email === wanted && !account.isRemoved);
  }

  register(email: string, password: string | null, profile?: Partial<Profile>): Account {
    const account = newAccount(this.state.nextId(), email.trim().toLowerCase(), password, profile);
    this.state.change((data) => data.accounts.push(account));
    return account;
  }

  hasPassword(account: Account, password: string): boolean {
    if (!account.password) return false;
    const { salt, hash } = account.password;
    return timingSafeEqual(scryptSync(password, salt, 32), Buffer.from(hash, 'hex'));
  }

  issueTokens(account: Account): TokenReply {
    const reply: TokenReply = {
      accessToken: newSecret(),
      refreshToken: newSecret(),
      tokenType: 'Bearer',
      expiresIn: this.controls.tokenLife,
    };
    const accountId = account.profile.id;
    this.state.change((data) => {
      const expiresAt = Date.now() + reply.expiresIn * 1000;
      data.accessTokens[fingerprint(reply.accessToken)] = { accountId, expiresAt };
      data.refreshTokens[fingerprint(reply.refreshToken)] = { accountId };
    });
    return reply;
  }

  /**
   * Each refresh token works once. For a few seconds more it is still taken, because two renewals of
   * the app may have started with the same one.
   */
  renew(refreshToken: string): TokenReply {
    const token = this.state.data.refreshTokens[fingerprint(refreshToken)];
    const account = token && this.accountOf(token.accountId);
    const isSpent = token?.usedAt !== undefined && Date.now() - token.usedAt >= this.controls.refreshGrace * 1000;
    if (!token || !account || isSpent) throw new Refusal(401, { error: 'The refresh token is not valid.' });
    token.usedAt ??= Date.now();
    return this.issueTokens(account);
  }

  /** The account whose access token the call carries; undefined for a guest. A bad token is always refused. */
  visitor(call: Call): Account | undefined {
    const authorization = call.header('authorization');
    if (!authorization) return undefined;
    const token = this.state.data.accessTokens[fingerprint(authorization.replace(/^Bearer /, ''))];
    if (!token || token.expiresAt <= Date.now() || call.header('x-auth-method') !== 'JWT') {
      throw new Refusal(401, { error: 'The access token is not valid.' });
    }
    return this.accountOf(token.accountId);
  }

  signedIn(call: Call): Account {
    const account = this.visitor(call);
    if (!account) throw new Refusal(401, { error: 'Sign in first.' });
    return account;
  }

  openEditorSession(account: Account): string {
    const sessionId = newSecret();
    this.state.change((data) => {
      data.editorSessions[fingerprint(sessionId)] = { accountId: account.profile.id };
    });
    return sessionId;
  }

  /** The account of the editor session that the call names; undefined for a guest. */
  editorVisitor(call: Call): Account | undefined {
    const sessionId = call.header('session-id');
    if (!sessionId) return undefined;
    const session = this.state.data.editorSessions[fingerprint(sessionId)];
    if (!session) throw new Refusal(401, { error: 'The session is not known.' });
    return this.accountOf(session.accountId);
  }

  revoke(account: Account, kind: 'access' | 'refresh'): void {
    this.state.change((data) => {
      const tokens = kind === 'access' ? data.accessTokens : data.refreshTokens;
      for (const [key, token] of Object.entries(tokens)) {
        if (token.accountId === account.profile.id) delete tokens[key];
      }
    });
  }

  remove(account: Account): void {
    this.state.change(() => (account.isRemoved = true));
  }

  private accountOf(id: number): Account {
    const account = this.state.data.accounts.find((candidate) => candidate.profile.id === id);
    if (!account || account.isRemoved) {
      throw new Refusal(401, { error: 'The account has been removed.', code: refusalCode.accountRemoved });
    }
    return account;
  }
}
