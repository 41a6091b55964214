import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';

/** Which settings the back end may change for a product. */
export class VarnelSettingsValidator {
  static configurablePropertyFromExtraParams = new Set<string>();

  static configurableFromExtraParams(settingName: string): void {
    VarnelSettingsValidator.configurablePropertyFromExtraParams.add(settingName);
  }

  static canChangePropertyFromExtraParams(settingName: string): boolean {
    if (VarnelSettingsValidator.configurablePropertyFromExtraParams.has(settingName)) return true;
    YolEditorEventLogger.handleEvent({
      event: `An unauthorized attempt to override the editor's property ${settingName}`,
      level: 'warning',
      trackAsError: true,
    });
    return false;
  }
}
