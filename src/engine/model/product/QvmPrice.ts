import { AFDataObject } from '@/engine/base/AFDataObject';

/** A price as the shop stores it with a product; the engine only carries it. */
export class QvmPrice extends AFDataObject {
  static className = 'QvmPrice';
}
