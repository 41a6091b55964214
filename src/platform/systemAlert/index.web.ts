import type { ShowSystemAlert } from './types';

export const showSystemAlert: ShowSystemAlert = (title) => window.alert(title);
