import { flow } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import { notBuilt } from '@/editor/util/notBuilt';
import type { SlideLayoutMode } from '@/engine/constants/SlideLayoutMode';
import type { LayoutAssetData } from '@/engine/model/document/LayoutAssetData';
import type { AppServices } from '@/services/AppServices';
import type { PresentationFragment } from './PresentationFragment';

export interface LayoutAssetHost {
  readonly services: Pick<AppServices, 'api' | 'errorTracking'>;
}

/** A layout that a slide or one of its pages can take. */
export class LayoutAsset {
  readonly id: string = '';
  /** Ids of the layout tags under which it is offered. */
  readonly tags: readonly string[] = [];
  readonly url: string = '';
  readonly imageCount: number = 0;
  readonly textCount: number = 0;
  readonly layoutType: SlideLayoutMode = 'singlePage';
  /** Null until it is downloaded. */
  presentationFragment: PresentationFragment | null = null;
  fetchPresentationFragmentLoadingState: LoadingState = LoadingState.DONE;

  constructor(
    _originalJson: LayoutAssetData,
    readonly editorStore: LayoutAssetHost,
  ) {}

  // oxlint-disable-next-line require-yield -- not built
  readonly fetchPresentationFragment = flow(function* (this: LayoutAsset): Generator<unknown, void> {
    notBuilt();
  });

  toServerJSON(): LayoutAssetData {
    return notBuilt();
  }
}
