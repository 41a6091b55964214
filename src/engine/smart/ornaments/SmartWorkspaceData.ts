import { ArrayUtil } from '@/engine/base/ArrayUtil';
import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import type { SlideReference } from '@/engine/lookup/FindSlideUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ContentImageOrnament } from '@/engine/smart/records/ContentImageOrnament';
import { SmartOrnamentDataType } from '@/engine/smart/records/SmartOrnamentDataType';
import { SmartWorkspaceDataType } from '@/engine/smart/records/SmartWorkspaceDataType';
import type { ThemePageContentImageRectsName } from '@/engine/smart/records/ThemePageContentImageRectsNames';
import { DEFAULT_DPI, type SmartOrnamentData, WORST_SCORE } from './SmartOrnamentData';

interface Trial {
  ornaments: (ContentImageOrnament | null)[];
  total: number;
}

/** A frame is for slots whose shorter side is longer than this many of its borders. */
const BORDERS_PER_SLOT = 6;

/** The ornaments of one part of a theme page. */
export class SmartWorkspaceData {
  /** In the order of the theme's photo slots. */
  readonly ornaments: readonly SmartOrnamentData[];
  readonly workspaceName: ThemePageContentImageRectsName;
  readonly workspaceSizePx: SizeLike;
  readonly randomTestsCount = 3;
  complexFramesCount = 0;
  simpleFramesCount = 0;
  type: SmartWorkspaceDataType = SmartWorkspaceDataType.SIMPLE;

  constructor(data: Pick<SmartWorkspaceData, 'ornaments' | 'workspaceName' | 'workspaceSizePx'>) {
    this.ornaments = data.ornaments;
    this.workspaceName = data.workspaceName;
    this.workspaceSizePx = data.workspaceSizePx;
    this.setObjectType();
  }

  setObjectType(): void {
    const countOf = (type: SmartOrnamentDataType) => this.ornaments.filter((ornament) => ornament.type === type).length;
    this.complexFramesCount = countOf(SmartOrnamentDataType.COMPLEX);
    this.simpleFramesCount = countOf(SmartOrnamentDataType.SIMPLE);
    if (!this.complexFramesCount) this.type = SmartWorkspaceDataType.SIMPLE;
    else this.type = this.simpleFramesCount ? SmartWorkspaceDataType.MIXED : SmartWorkspaceDataType.COMPLEX;
  }

  /**
   * An ornament for each slot, as far as they last, the best of a few trials. The first trial gives them away in the
   * theme's order, the others in random ones. Empty when some slot is too small for all that are left.
   */
  getBestOrnamentsForCids(
    slots: readonly RectLike[],
    slide: SlideReference,
    appModels: EditorSegments,
  ): (ContentImageOrnament | null)[] {
    const pageSize = WorkspacePageUtil.getWorkspaceSizePx(slide, appModels);
    let best: Trial = { ornaments: [], total: WORST_SCORE };
    const pool = [...this.ornaments];
    for (let test = 0; test < this.randomTestsCount; test += 1) {
      if (test > 0) ArrayUtil.shuffleArray(pool);
      const trial = this.giveOrnaments(slots, [...pool], pageSize);
      if (trial && trial.total > best.total) best = trial;
    }
    return best.ornaments;
  }

  private giveOrnaments(slots: readonly RectLike[], pool: SmartOrnamentData[], pageSize: SizeLike): Trial | null {
    // So far below zero that totals are rounded to whole numbers: ornaments must add up to something to be taken.
    const trial: Trial = { ornaments: [], total: WORST_SCORE };
    for (const slot of slots) {
      if (!pool.length) break;
      const fitting = pool.filter((ornament) => this.isSlotLargeEnough(slot, ornament));
      const choice = pickHighest(fitting, (ornament) => ornament.getScore(slot, pageSize));
      if (!choice) return null;
      trial.ornaments.push(choice.item.ornament);
      trial.total += choice.score;
      pool.splice(pool.indexOf(choice.item), 1);
    }
    return trial;
  }

  private isSlotLargeEnough(slot: SizeLike, { framePhotoGapMM, ornament }: SmartOrnamentData): boolean {
    const { width, height } = this.workspaceSizePx;
    const shorterSide = Math.min(slot.width * width, slot.height * height);
    return BORDERS_PER_SLOT * (framePhotoGapMM ?? 0) < UnitsUtil.px2mm(shorterSide, ornament?.dpi || DEFAULT_DPI);
  }
}

/** The first of those with the highest score, null when none scores. */
export function pickHighest<T>(items: Iterable<T>, getScore: (item: T) => number): { item: T; score: number } | null {
  let best: { item: T; score: number } | null = null;
  for (const item of items) {
    const score = getScore(item);
    if (score > (best?.score ?? WORST_SCORE)) best = { item, score };
  }
  return best;
}
