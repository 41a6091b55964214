import { BindArray } from '@/engine/base/BindArray';
import type { AssetsModel } from '@/engine/assets/AssetsModel';
import type { ProjectParamsData } from '@/engine/model/project/ProjectParamsData';
import { ProjectSettingsData } from './ProjectSettingsData';
import { VarnelSettings } from './VarnelSettings';

/**
 * The engine's state that outlives a project. The set-up and the clean-up replace the settings; the rest stays for the
 * life of the process.
 */
export class SM {
  static settings = new VarnelSettings();
  static projectSettings = new ProjectSettingsData();
  /** Combinations that the back end has sent, served again as copies. */
  static cachedParams = new BindArray<ProjectParamsData>();
  /** The set-up creates it. */
  static assets: AssetsModel;
}
