import { type Call, fieldsOf, Refusal, Router } from '../http/Router';
import { type Accounts, refusalCode } from './Accounts';

type Fields = Record<string, unknown>;
const text = (value: unknown) => (typeof value === 'string' ? value : '');
const emailPattern = /[^\s@"<>]+@[^\s@"<>]+\.[a-z]{2,}/i;
const isEmail = (value: string) => emailPattern.exec(value)?.[0] === value.trim();

/** These operations give out tokens; a caller that already sends one has mixed up its clients. */
function refuseCredentials(call: Call): void {
  if (call.header('authorization') || call.header('x-auth-method')) {
    throw new Refusal(400, { error: 'This operation takes no access token.' });
  }
}

/** Sign-in, sign-up, password reset, token renewal and sign-in through other services. */
export function authRoutes(accounts: Accounts): Router {
  /** The development sign-in sheets send the person's e-mail address where a real service sends its token. */
  const social = (tokenKey: string) => (call: Call) => {
    const fields = fieldsOf<Fields>(call);
    const email = emailPattern.exec(text(fields[tokenKey]))?.[0];
    if (!email) throw new Refusal(400, { error: 'The sign-in service did not confirm your identity.' });
    const known = accounts.byEmail(email);
    const names = { firstName: text(fields.firstName), lastName: text(fields.lastName) };
    const tokens = accounts.issueTokens(known ?? accounts.register(email, null, names));
    return { ...tokens, registrationAction: !known };
  };
  const routes = new Router()
    .on('POST /auth/login', (call) => {
      const { email, password } = fieldsOf<Fields>(call);
      const account = accounts.byEmail(text(email));
      if (!account || !accounts.hasPassword(account, text(password))) {
        throw new Refusal(400, { error: 'Wrong e-mail address or password.', code: refusalCode.wrongCredentials });
      }
      return accounts.issueTokens(account);
    })
    .on('POST /auth/register', (call) => {
      const { email, password, newsletter } = fieldsOf<Fields>(call);
      if (!isEmail(text(email))) throw new Refusal(422, { error: 'This is not an e-mail address.' });
      if (text(password).length < 6) {
        throw new Refusal(422, { error: 'The password needs 6 characters.', code: refusalCode.passwordRefused });
      }
      if (accounts.byEmail(text(email))) {
        throw new Refusal(409, { error: 'This e-mail address has an account.', code: refusalCode.emailUsed });
      }
      return accounts.issueTokens(
        accounts.register(text(email), text(password), { newsletterAgreement: newsletter === true }),
      );
    })
    .on('POST /auth/reset-password', (call) => {
      if (!accounts.byEmail(text(fieldsOf<Fields>(call).email))) {
        throw new Refusal(404, { error: 'No account has this address.', code: refusalCode.wrongCredentials });
      }
    })
    .on('POST /auth/refresh', (call) => accounts.renew(text(fieldsOf<Fields>(call).refreshToken)))
    .on('POST /oauth/facebook', social('access_token'))
    .on('POST /oauth/google', social('idToken'))
    .on('POST /oauth/apple', social('identityToken'));
  return new Router().mount('/', routes, refuseCredentials);
}
