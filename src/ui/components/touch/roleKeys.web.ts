import type { KeyboardEvent } from 'react';
import type { Role } from 'react-native';

/** By role, the keys that press something in a browser and that the web library has forgotten. */
const keys: Partial<Record<Role, string>> = { checkbox: ' ', radio: ' ', link: 'Enter' };

/** For what has this role and can be pressed. */
export const roleKeys = (role: Role | undefined): object =>
  role && role in keys
    ? {
        onKeyDown(event: KeyboardEvent<HTMLElement>) {
          // Browsers follow links with an address themselves.
          if (event.key !== keys[role] || event.currentTarget.matches('a')) return;
          // The space bar would scroll the page.
          event.preventDefault();
          event.currentTarget.click();
        },
      }
    : {};
