import { ObjectUtil } from '@/engine/base/ObjectUtil';
import { YolMigrationRawFixerBase, type RawPresentation } from './YolMigrationRawFixerBase';

/** The two halves of a background are told apart by their ids. */
export class YolMigrationRawFixer_FixDuplicatedBackgroundComps extends YolMigrationRawFixerBase {
  readonly name = 'YolMigrationRawFixer_FixDuplicatedBackgroundComps';

  fixPresentation(presentation: RawPresentation): RawPresentation {
    const logs: string[] = [];
    for (const { id, background } of presentation.slides) {
      const { primary, secondary } = background ?? {};
      if (!primary || !secondary || primary.id !== secondary.id) continue;
      ObjectUtil.regenerateIds([secondary]);
      logs.push(
        `changed id of secondary slide background, slideId: ${id}, id (from -> to): \n` +
          `\t\t\t\t\t\t${primary.id} -> ${secondary.id}`,
      );
    }
    if (logs.length > 0) this.log(logs.join('\n'));
    return presentation;
  }
}
