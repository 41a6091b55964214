import type { Href } from '@/platform/router';
import { isInApp } from '@/screens/shell/readLink';

/** The routes of the sign-in itself, with or without the name of their group. */
const authRoute = /^\/(\(auth\)\/?)?(sign-in|sign-up|reset-password|reset-password-success)?([/?#]|$)/;

/**
 * Where to go once somebody is signed in. The address may come from anywhere, so only a path of the app itself is
 * followed, and none that would lead to the sign-in again.
 */
export function redirectPath(redirect: string | readonly string[] | undefined): Href {
  return typeof redirect === 'string' && isInApp(redirect) && !authRoute.test(redirect) ? (redirect as Href) : '/';
}
