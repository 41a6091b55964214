import { AFDataObject } from '@/engine/base/AFDataObject';
import type { AFRect } from '@/engine/base/AFRect';
import { AFSize } from '@/engine/base/AFSize';
import { BindArray } from '@/engine/base/BindArray';
import { ObjectUtil } from '@/engine/base/ObjectUtil';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { SlideLayoutMode } from '@/engine/constants/SlideLayoutMode';
import { ComponentPolicyUtil } from '@/engine/lookup/ComponentPolicyUtil';
import { GlobalComponentUtil } from '@/engine/lookup/GlobalComponentUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { SM } from '@/engine/settings/SM';
import { BackgroundData } from './BackgroundData';
import type { CalendarCompData } from './CalendarCompData';
import type { ColoredRectData } from './ColoredRectData';
import { CompData } from './CompData';
import { CompWithSlide } from './CompWithSlide';
import type { ContentImageData } from './ContentImageData';
import { GroupCompData } from './GroupCompData';
import { SlideExtraData } from './SlideExtraData';
import { SlideLayoutExtraData } from './SlideLayoutExtraData';
import { SmartThemePageConfig } from './SmartThemePageConfig';
import type { VarnelLabelData } from './VarnelLabelData';

/** One surface that the customer designs: a page, or two that are seen together. */
export class SlideData extends AFDataObject {
  static className = 'SlideData';
  static recordClasses = {
    components: CompData,
    slideLayoutExtraData: SlideLayoutExtraData,
    background: BackgroundData,
    smartThemePageConfig: SmartThemePageConfig,
    groups: GroupCompData,
    extraData: SlideExtraData,
  };

  id = ObjectUtil.generateId();
  /** From the lowest to the topmost. */
  components = new BindArray<CompData>();
  /** In milliseconds since 1970. */
  creationTime = 0;
  layoutMode: SlideLayoutMode = SlideLayoutMode.SINGLE_PAGE;
  slideLayoutExtraData = new SlideLayoutExtraData();
  // The page that the content was last scaled to.
  workspaceTrimBoxMM: AFRect | null = null;
  workspaceBleedBoxMM: AFRect | null = null;
  workspaceSpineWidthMM: number | null = null;
  background = new BackgroundData();
  smartThemePageConfig = new SmartThemePageConfig();
  groups = new BindArray<GroupCompData>();
  extraData = new SlideExtraData();

  getAllComponentOfType<T extends CompData = CompData>(type: SlideCompType): T[] {
    return this.components.filter((comp) => comp.type === type) as T[];
  }

  image(i: number): ContentImageData | undefined {
    return this._getCompOfType(SlideCompType.CONTENT_IMAGE, i);
  }

  rect(i: number): ColoredRectData | undefined {
    return this._getCompOfType(SlideCompType.COLORED_RECT, i);
  }

  text(i: number): VarnelLabelData | undefined {
    return this._getCompOfType(SlideCompType.VARNEL_LABEL, i);
  }

  calendar(i: number): CalendarCompData | undefined {
    return this._getCompOfType(SlideCompType.CALENDAR, i);
  }

  _getCompOfType<T extends CompData>(type: SlideCompType, i: number): T | undefined {
    return this.getAllComponentOfType<T>(type)[i];
  }

  /** The width of the slide's trim box in pixels, or of its bleed box. */
  getRenderWidth(useBleedBox: boolean, editorSegments: EditorSegments): number {
    return this.getRenderSize(useBleedBox, editorSegments).width;
  }

  getRenderHeight(useBleedBox: boolean, editorSegments: EditorSegments): number {
    return this.getRenderSize(useBleedBox, editorSegments).height;
  }

  getRenderSize(useBleedBox: boolean, editorSegments: EditorSegments): AFSize {
    const page = WorkspacePageUtil.getWorkspacePage(this.id, editorSegments);
    if (!page?.bleedBoxPX || !page.contentRectPX) throw new Error('WorkspacePageData is not defined correctly.');
    return AFSize.from(useBleedBox ? page.bleedBoxPX : page.contentRectPX);
  }

  /** What the slide shows: its own components, then the global ones that are drawn on it. */
  getComponentsOnSlide(editorSegments: EditorSegments): CompData[] {
    const excluded = new Set(SM.settings.componentsExcludedFromAddingToSlide);
    const globals = editorSegments.presentation.globalComponents.filter((comp) =>
      GlobalComponentUtil.isGlobalCompOnSlide(comp, this.id, editorSegments),
    );
    return [...this.components, ...globals].filter(
      (comp) =>
        !excluded.has(comp.type) &&
        ComponentPolicyUtil.isComponentDisplayableOnSlide(comp.type, new CompWithSlide(comp, this), editorSegments),
    );
  }
}
