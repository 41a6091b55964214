import { openAuthSessionAsync } from 'expo-web-browser';
import { requireWebAddress } from './requireWebAddress';
import type { OpenApprovalSession } from './types';

export const openApprovalSession: OpenApprovalSession = async ({ address, returnLink }) => {
  const result = await openAuthSessionAsync(requireWebAddress(address), returnLink, {
    enableDefaultShareMenuItem: false,
  });
  return result.type === 'success' ? result.url : null;
};
