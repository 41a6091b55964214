import { forEachSlideComponent, type RawPresentation } from './YolMigrationRawFixerBase';

export class SmartCropActions {
  static clearAllShouldSmartCropFlags(presentation: RawPresentation): RawPresentation {
    forEachSlideComponent(presentation, (component) => {
      if (component.type === 'contentImage') component.shouldSmartCrop = false;
    });
    return presentation;
  }
}
