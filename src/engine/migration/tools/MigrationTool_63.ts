import { MigrationToolBase } from './MigrationToolBase';

/** A calendar's starting month comes from the product's attributes; documents merely pass the version. */
export class MigrationTool_63_AddStartingMonthsFields extends MigrationToolBase {}
