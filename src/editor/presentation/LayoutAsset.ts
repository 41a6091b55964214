/*
 * Gives out one layout of the catalogue, whose record is often small while its content waits
 * behind a URL. The constructor copies the record's fields and builds the fragment at once if the
 * record already holds the downloaded content. Otherwise `fetchPresentationFragment` has to run
 * first; it fills the observable fragment and reports its progress through the observable loading
 * state.
 */
import { flow, makeObservable, observableRef } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import { LayoutType } from '@/engine/constants/LayoutType';
import { SlideLayoutMode } from '@/engine/constants/SlideLayoutMode';
import type { LayoutAssetData } from '@/engine/model/document/LayoutAssetData';
import type { AppServices } from '@/services/AppServices';
import { runRequest } from '@/services/api/runRequest';
import { PresentationFragment } from './PresentationFragment';

export interface LayoutAssetHost {
  readonly services: Pick<AppServices, 'api' | 'errorTracking'>;
}

/** A layout that a slide or one of its pages can take. */
export class LayoutAsset {
  readonly id: string;
  /** Ids of the layout tags under which it is offered. */
  readonly tags: readonly string[];
  readonly url: string;
  readonly imageCount: number;
  readonly textCount: number;
  readonly layoutType: SlideLayoutMode;
  /** Null until it is downloaded. */
  presentationFragment: PresentationFragment | null;
  fetchPresentationFragmentLoadingState: LoadingState = LoadingState.DONE;

  constructor(
    private readonly originalJson: LayoutAssetData,
    readonly editorStore: LayoutAssetHost,
  ) {
    const { id, tags, url, imageCount, textCount, layoutType, downloadedJson } = originalJson;
    this.id = id;
    this.tags = tags.toArray();
    this.url = url;
    // A record without a count gets 0, so that callers can compare and add.
    this.imageCount = imageCount || 0;
    this.textCount = textCount || 0;
    // Whatever isn't SINGLE_PAGE counts as a full spread, a missing type included.
    this.layoutType = layoutType === LayoutType.SINGLE_PAGE ? SlideLayoutMode.SINGLE_PAGE : SlideLayoutMode.FULL_SPREAD;
    this.presentationFragment = downloadedJson ? new PresentationFragment(downloadedJson) : null;
    makeObservable(this, {
      presentationFragment: observableRef,
      fetchPresentationFragmentLoadingState: observableRef,
    });
  }

  /**
   * Sends nothing when the fragment is there, whether it came with the record or from an earlier
   * call. As a `flow` its steps after the request still run as MobX actions.
   */
  readonly fetchPresentationFragment = flow(function* (this: LayoutAsset) {
    if (this.presentationFragment) return;
    const { api, errorTracking } = this.editorStore.services;
    yield* runRequest({
      send: () => api.getFromUrl(this.url),
      setState: (state) => (this.fetchPresentationFragmentLoadingState = state),
      errorTracking,
      onSuccess: (content) => (this.presentationFragment = new PresentationFragment(content)),
    });
  });

  toServerJSON(): LayoutAssetData {
    return this.originalJson;
  }
}
