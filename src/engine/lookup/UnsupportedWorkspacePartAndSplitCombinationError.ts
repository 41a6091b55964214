import { BaseWorkspaceError } from './BaseWorkspaceError';

export class UnsupportedWorkspacePartAndSplitCombinationError extends BaseWorkspaceError {
  name = 'UnsupportedWorkspacePartAndSplitCombinationError';

  constructor(message = 'Unsupported workspace part and workspace split combination') {
    super(message);
  }
}
