import { AssetsManager } from '@/engine/assets/AssetsManager';
import { AssetsModel } from '@/engine/assets/AssetsModel';
import { LibraryActions, type PhotoLookup } from '@/engine/assets/LibraryActions';
import { SG } from '@/engine/base/SG';
import { AssetCategory } from '@/engine/constants/AssetCategory';
import type { ChannelSettings } from '@/engine/migration/channel/stInitializer';
import { G } from '@/engine/migration/G';
import { migrationTools } from '@/engine/migration/tools/table';
import { AutoScaleToOldComponentRatioInitializer } from '@/engine/modules/AutoScaleToOldComponentRatio';
import { TrimOverflowedTextInitializer } from '@/engine/modules/TrimOverflowedText';
import { RegisterClasses } from '@/engine/registration/RegisterClasses';
import { MobileVarnelSettingsInitializer } from '@/engine/settings/MobileVarnelSettingsInitializer';
import { SM } from '@/engine/settings/SM';
import { VarnelSettings } from '@/engine/settings/VarnelSettings';
import { LostBackgroundCropFixer } from './fixers/LostBackgroundCropFixer';
import { NotAvailableFontFixer } from './fixers/NotAvailableFontFixer';
import { PresentationFixerInitializer } from './fixers/PresentationFixer';
import { RemoveComponentOnEndPapersFixer } from './fixers/RemoveComponentOnEndPapersFixer';
import { SlideCopiesParamFixer } from './fixers/SlideCopiesParamFixer';

declare module '@/engine/base/SG' {
  interface EngineSlots {
    /** The region's store: a product's overrides of the engine's settings may be meant for one store only. */
    storeName?: string;
  }
}

/** What the engine takes from the app around it. */
export interface EngineEnvironment {
  /** By the photo's id in the open project. */
  readonly getPhotoInfo: PhotoLookup;
  readonly channel: ChannelSettings;
  readonly storeName: string;
}

/** Fills what the whole engine shares. The order matters: later steps use what earlier ones have put in place. */
export class YolEditorInitializer {
  static init(environment: EngineEnvironment): void {
    Array.from(YolEditorInitializer.initInSteps(environment));
  }

  /** Between the steps a page that is being scrolled can go on. Naming a module loads it, which takes a step of its own. */
  static *initInSteps({ getPhotoInfo, channel, storeName }: EngineEnvironment): Generator<unknown> {
    yield RegisterClasses.classes;
    yield RegisterClasses.register();
    yield migrationTools;
    yield G.init(channel);
    SM.assets = new AssetsModel();
    YolEditorInitializer.clean();
    SG.migrationManager = G.migrationManager;
    SG.autoScaleToOldComponentRatio = AutoScaleToOldComponentRatioInitializer();
    SG.trimOverflowedText = TrimOverflowedTextInitializer();
    SG.assets = new AssetsManager(SM.assets);
    SG.presentationFixer = PresentationFixerInitializer();
    SG.storeName = storeName;
    YolEditorInitializer.listFontAssets();
    YolEditorInitializer.setDefaultPresentationFixers();
    LibraryActions.getPhotoData = getPhotoInfo;
  }

  /** Between two projects: drops what the last product changed in the settings. Fonts and assets stay. */
  static clean(): void {
    SM.settings = new VarnelSettings();
    MobileVarnelSettingsInitializer.init();
  }

  static listFontAssets(): void {
    SG.assets?.listAllAssets(AssetCategory.FONT);
  }

  /** Each run gets fixers of its own, for the slides of that moment. */
  static setDefaultPresentationFixers(): void {
    SG.presentationFixer?.setupDefaultFixers(({ presentation }) => [
      new RemoveComponentOnEndPapersFixer(presentation.slides.toArray()),
      new SlideCopiesParamFixer(),
      new NotAvailableFontFixer(),
      new LostBackgroundCropFixer(),
    ]);
  }
}
