import type { Role } from 'react-native';

/** Phones press everything by themselves. */
export const roleKeys = (_role: Role | undefined): object => ({});
