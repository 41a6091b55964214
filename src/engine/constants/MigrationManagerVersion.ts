/** The format version of new documents. The migration manager sets it to the end of its chain when it is built. */
export class MigrationManagerVersion {
  static currentVersion = 0;
}
