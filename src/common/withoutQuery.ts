/** For reports: what follows the path of an address may name people, or hold what lets its reader sign in or pay. */
export const withoutQuery = (url: string): string => url.replace(/[?#].*/s, '');
