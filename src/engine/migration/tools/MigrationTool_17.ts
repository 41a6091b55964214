import { MigrationToolBase } from './MigrationToolBase';

/** Prompt texts changed in the editor only; documents merely pass the version. */
export class MigrationTool_17_NewPromptTextMechanism extends MigrationToolBase {}
