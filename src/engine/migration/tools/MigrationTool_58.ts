import { MigrationToolBase } from './MigrationToolBase';

/** Guide lines changed in the editor only; documents merely pass the version. */
export class MigrationTool_58_GuideLineAxisValue extends MigrationToolBase {}
