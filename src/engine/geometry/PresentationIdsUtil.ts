import { ObjectUtil } from '@/engine/base/ObjectUtil';

export class PresentationIdsUtil {
  static regenerateComponentsIds(components: Iterable<{ id?: unknown }>): void {
    ObjectUtil.regenerateIds(components);
  }
}
