import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import { ObjectUtil } from '@/engine/base/ObjectUtil';
import { MigrationManagerVersion } from '@/engine/constants/MigrationManagerVersion';
import type { SlideCompType } from '@/engine/constants/SlideCompType';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { GlobalComponentUtil } from '@/engine/lookup/GlobalComponentUtil';
import type { SaveProjectDebugData } from '@/engine/model/project/SaveProjectDebugData';
import { CompData } from './CompData';
import { PresentationAdditionalFields } from './PresentationAdditionalFields';
import { SlideData } from './SlideData';

interface CompFilter<T extends CompData> {
  ofType?: SlideCompType;
  ofClass?: new () => T;
}

interface AllCompsOptions<T extends CompData> extends CompFilter<T> {
  /** Takes the components of the slides; on unless switched off. */
  comp?: boolean;
  /** Takes the global components; on unless switched off. */
  global?: boolean;
}

/** The design of a project: its slides and what they share. */
export class PresentationModel extends AFDataObject {
  static className = 'PresentationModel';
  static recordClasses = {
    slides: SlideData,
    globalComponents: CompData,
    additionalFields: PresentationAdditionalFields,
  };

  id = ObjectUtil.generateId();
  slides = new BindArray<SlideData>();
  /** Components that are drawn on several slides. */
  globalComponents = new BindArray<CompData>();
  additionalFields = new PresentationAdditionalFields();
  version = MigrationManagerVersion.currentVersion;
  /** About the save that the document was loaded from. */
  loadedSaveDebugData: SaveProjectDebugData | null = null;

  /** Every component of the document by its id. Who adds or removes components keeps it in step. */
  allCompData = new Map<string, CompData>();
  selectedSlideId = '';
  /** Empty while no component is edited on its own. */
  independentlyEditedComponentId = '';
  /** The part of a slide that operations take when their caller names none. */
  selectedWorkspacePart: WorkspacePart = WorkspacePart.PRIMARY;

  constructor() {
    super();
    this.markAsNonSerializable(
      'allCompData',
      'selectedSlideId',
      'independentlyEditedComponentId',
      'selectedWorkspacePart',
    );
  }

  static __initAfterDeserialization(presentation: PresentationModel): void {
    presentation.selectedSlideId = presentation.slides.get(0)?.id ?? '';
  }

  getSlide(slideId: string): SlideData | undefined {
    return this.slides.getByKey(slideId);
  }

  getSlideByIdx(index: number): SlideData | undefined {
    return this.slides.get(index);
  }

  getAllSlides(): BindArray<SlideData> {
    return this.slides;
  }

  getSelectedSlide(): SlideData | undefined {
    return this.getSlide(this.selectedSlideId);
  }

  getSlideIdx(slideId: string): number {
    return this.slides.findIndex(slideId);
  }

  getSelectedSlideIdx(): number {
    return this.getSlideIdx(this.selectedSlideId);
  }

  isSlideFirst(slideId: string): boolean {
    return this.slides.length > 0 && this.slides.get(0)?.id === slideId;
  }

  isSlideLast(slideId: string): boolean {
    return this.slides.length > 0 && this.slides.last()?.id === slideId;
  }

  /** The slide whose own components or background images hold the id. Global components lie on no slide. */
  getSlideWithComp(compId: string): SlideData | null {
    const slide = this.slides.find(
      ({ components, background }) =>
        components.findIndex(compId) >= 0 || background.getAllBackgroundImages().some((image) => image.id === compId),
    );
    return slide ?? null;
  }

  getCompData(compId: string): CompData | undefined {
    return this.allCompData.get(compId);
  }

  isCompGlobal(compId: string): boolean {
    return GlobalComponentUtil.isComponentGlobal(compId, this);
  }

  /** The list that holds the component; for an unknown one an empty list that belongs to no slide. */
  getCompArrayWithComp(compId: string): BindArray<CompData> {
    if (this.isCompGlobal(compId)) return this.globalComponents;
    return this.getSlideWithComp(compId)?.components ?? new BindArray();
  }

  /** Slide after slide, then the global components. */
  getAllComps<T extends CompData = CompData>(options: AllCompsOptions<T> = {}): T[] {
    const { comp = true, global = true } = options;
    const lists = comp ? this.slides.map((slide) => slide.components.toArray()) : [];
    if (global) lists.push(this.globalComponents.toArray());
    return this.filterCompsOfTypeOrClass(lists.flat(), options);
  }

  filterCompsOfTypeOrClass<T extends CompData = CompData>(
    list: readonly CompData[],
    { ofType, ofClass }: CompFilter<T>,
  ): T[] {
    return list.filter((comp): comp is T => (!ofType || comp.type === ofType) && (!ofClass || comp instanceof ofClass));
  }

  getIndependentlyEditedComp(): CompData | undefined {
    return this.getCompData(this.independentlyEditedComponentId);
  }

  isIndependentCompEditionActive(): boolean {
    return this.independentlyEditedComponentId !== '';
  }

  getCompByIdOrOverwriteIfIndependentlyEditedExist(
    compId: string,
    presentation: PresentationModel,
  ): CompData | undefined {
    return presentation.isIndependentCompEditionActive()
      ? presentation.getIndependentlyEditedComp()
      : presentation.getCompData(compId);
  }
}
