/** Base of the errors about workspaces and their parts. */
export class BaseWorkspaceError extends Error {
  name = 'BaseWorkspaceError';
}
