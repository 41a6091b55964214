import { AFDataObject } from '@/engine/base/AFDataObject';

export class SlideExtraData extends AFDataObject {
  static className = 'SlideExtraData';

  wasConfigScriptImageSizeReadyHandlerCalled = false;
}
