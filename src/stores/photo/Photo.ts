import { PhotoSyncLevel } from '@/common/PhotoSyncLevel';
import { Rect, type RectRecord } from '@/common/Rect';
import type { PhotoAsset, PhotoDetails, PhotoLocation } from '@/platform/photoLibrary';

/** Version of the on-device analysis. An analysis with a lower one is done again. */
export const PHOTO_ANALYSIS_ALGORITHM_VERSION = 1.1;

/** Marks on the scale of `analysis.score`. Up to `ERROR` a photo counts as not analysed. */
export const PhotoScoreValue = { UNPROCESSED: 0, ERROR: 0.1, LOW: 0.15 } as const;

export interface PhotoAnalysis {
  readonly score: number;
  readonly version: number;
  /** A screenshot or a document rather than a photo. */
  readonly utility: boolean;
  readonly orientation?: number;
  readonly classification?: readonly { readonly label: string; readonly confidence: number }[];
  /** 16 hexadecimal digits. */
  readonly featureHash?: string;
}

export interface PhotoAnalysisDebug {
  readonly debug1: string;
  readonly debug2: string;
}

/** A photo as it is stored: at first just what the library tells of it, later with what was found out. */
export interface PhotoRecord extends PhotoAsset {
  readonly analysis?: Partial<PhotoAnalysis>;
  readonly analysisDebug?: Partial<PhotoAnalysisDebug>;
  readonly exif?: unknown;
  readonly isFavorite?: boolean;
  readonly isNetworkAsset?: boolean;
  readonly localUri?: string;
  readonly location?: PhotoLocation & PhotoDetails;
  readonly orientation?: number;
  readonly syncLevel?: PhotoSyncLevel;
  readonly syncVersion?: number;
  readonly importantBoundingBoxes?: readonly RectRecord[];
}

const toAnalysis = (record: Partial<PhotoAnalysis>): PhotoAnalysis => ({
  score: record.score || PhotoScoreValue.UNPROCESSED,
  version: record.version || PHOTO_ANALYSIS_ALGORITHM_VERSION,
  utility: record.utility ?? false,
  orientation: record.orientation,
  classification: record.classification,
  featureHash: record.featureHash,
});

// Most photos have none of these, and a phone may hold ten thousands of them: they share one.
const noAnalysis = toAnalysis({});
const noBoxes: readonly Rect[] = [];
const noAnalysisDebug: PhotoAnalysisDebug = { debug1: '', debug2: '' };

/** One photo of the device. It is not observable: `PhotoSync` puts a new one into its map for each change. */
export class Photo {
  id!: string;
  filename!: string;
  uri!: string;
  width!: number;
  height!: number;
  creationTime!: number;
  modificationTime!: number;
  albumId!: string;
  analysis!: PhotoAnalysis;
  analysisDebug!: PhotoAnalysisDebug;
  exif: unknown;
  isFavorite: boolean | undefined;
  isNetworkAsset: boolean | undefined;
  localUri: string | undefined;
  location: PhotoRecord['location'];
  /** EXIF code; 0 or absent means unknown. */
  orientation: number | undefined;
  size: number | undefined;
  isDamaged: boolean | undefined;
  syncLevel: PhotoSyncLevel = PhotoSyncLevel.NONE;
  /** In fractions of the photo's width and height. */
  importantBoundingBoxes = noBoxes;

  constructor(record: PhotoRecord) {
    this.updateFromJson(record);
  }

  get ratio(): number {
    return this.width / this.height;
  }

  updateFromJson(record: PhotoRecord): void {
    const { analysis, analysisDebug, importantBoundingBoxes } = record;
    this.id = record.id;
    this.filename = record.filename;
    this.uri = record.uri;
    this.width = record.width;
    this.height = record.height;
    this.creationTime = record.creationTime;
    this.modificationTime = record.modificationTime;
    this.albumId = record.albumId;
    this.analysis = analysis ? toAnalysis(analysis) : noAnalysis;
    const { debug1 = '', debug2 = '' } = analysisDebug ?? noAnalysisDebug;
    this.analysisDebug = debug1 || debug2 ? { debug1, debug2 } : noAnalysisDebug;
    this.exif = record.exif;
    this.isFavorite = record.isFavorite;
    this.isNetworkAsset = record.isNetworkAsset;
    this.localUri = record.localUri;
    this.location = record.location;
    this.orientation = record.orientation;
    this.size = record.size;
    this.isDamaged = record.isDamaged;
    this.syncLevel = record.syncLevel ?? PhotoSyncLevel.NONE;
    this.importantBoundingBoxes = importantBoundingBoxes?.length
      ? importantBoundingBoxes.map((box) => Rect.create(box))
      : noBoxes;
  }

  toServerJson(): PhotoRecord {
    return {
      id: this.id,
      filename: this.filename,
      uri: this.uri,
      width: this.width,
      height: this.height,
      creationTime: this.creationTime,
      albumId: this.albumId,
      analysis: this.analysis,
      analysisDebug: this.analysisDebug,
      exif: this.exif,
      isFavorite: this.isFavorite,
      isNetworkAsset: this.isNetworkAsset,
      localUri: this.localUri,
      location: this.location,
      orientation: this.orientation,
      modificationTime: this.modificationTime,
      syncLevel: this.syncLevel,
      importantBoundingBoxes: this.importantBoundingBoxes.map((box) => box.toJSON()),
    };
  }

  /** What every later save writes: `toServerJson` leaves out what tells that a photo can't be used. */
  toStoredJson(changes?: Partial<PhotoRecord>): PhotoRecord {
    const { size, isDamaged } = this;
    return { ...this.toServerJson(), ...(size && { size }), ...(isDamaged && { isDamaged }), ...changes };
  }
}
