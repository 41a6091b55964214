import { expect, test } from 'vitest';
import type { AFDataObject } from '@/engine/base/AFDataObject';
import { AlgorithmDebugData } from './AlgorithmDebugData';
import { ComponentPolicyData } from './ComponentPolicyData';
import { FileData } from './FileData';
import { FontAssetData } from './FontAssetData';
import { FontFaceAssetData } from './FontFaceAssetData';
import { FrameAssetData } from './FrameAssetData';
import { MobileProjectDebugData } from './MobileProjectDebugData';
import { PagesSettings } from './PagesSettings';
import { ProjectData } from './ProjectData';
import { ProjectParamsData } from './ProjectParamsData';
import { SaveProjectDebugData } from './SaveProjectDebugData';
import { SimpleClusterDebugData } from './SimpleClusterDebugData';
import { SimpleProjectParamsData } from './SimpleProjectParamsData';
import { SkinData } from './SkinData';
import { SkinLayerData } from './SkinLayerData';
import { SlideCopyData } from './SlideCopyData';
import { ThemeData } from './ThemeData';
import { WorkspaceData } from './WorkspaceData';
import { WorkspacePageData } from './WorkspacePageData';

// Stored documents hold exactly these texts: a change here is a change of the file format.
test.each<[AFDataObject, string]>([
  [
    new ProjectData(),
    '{"__type":"ProjectData","id":"","editorType":"web","productFamilyId":0,"pageCount":0,"daysToDeletion":0,' +
      '"projectSave":{"__type":"ProjectSaveData","pageCount":0,"clearPhotosRequired":false,' +
      '"extraData":{"__type":"ProjectExtraData","cachedSlideForThemedPrints":null,"selectedPhotosMap":[],' +
      '"sourceOfProject":null},"url":""},"createTime":"","params":[],"projectLogoUrl":"","thumbnailUrl":""}',
  ],
  [
    new ProjectParamsData(),
    '{"__type":"ProjectParamsData","slideCopies":{},"attributeValues":{},"workspace":null,"coverWorkspace":null,' +
      '"blockWorkspace":null,"theme":null,"coverTheme":null,"blockTheme":null,"skin":null,"coverSkin":null,' +
      '"blockSkin":null,"pagesSettings":null,"calendarContent":null}',
  ],
  [new SimpleProjectParamsData(), '{"__type":"SimpleProjectParamsData","attributeValues":{},"slideCopies":{}}'],
  [new SlideCopyData(), '{"__type":"SlideCopyData","slideId":"","quantity":0}'],
  [
    new WorkspaceData(),
    '{"__type":"WorkspaceData","id":"","photoDpiWarning":0,"photoDpiError":0,"endPaper":false,"pages":[],' +
      '"allowMoreSlidesThanPages":false,"splitType":"joined","reloadDesignOnWorkspaceChange":false}',
  ],
  [
    new WorkspacePageData(),
    '{"__type":"WorkspacePageData","id":"","width":0,"height":0,"thickness":0,"spineWidthOffset":0,"spineType":"",' +
      '"quantizedSpines":[],"name":"","snapWidthLeft":0,"snapWidthRight":0,"snapWidthTop":0,"snapWidthBottom":0,' +
      '"safeWidthLeft":0,"safeWidthRight":0,"safeWidthTop":0,"safeWidthBottom":0,"edgeWidthLeft":0,' +
      '"edgeWidthRight":0,"edgeWidthTop":0,"edgeWidthBottom":0,"edgeWidthInner":0,' +
      `"edgeInnerType":"overlapping_pages","componentPolicy":${JSON.stringify(new ComponentPolicyData())}}`,
  ],
  [
    new ThemeData(),
    '{"__type":"ThemeData","id":"","name":"","jsonUrl":"","designWorkspace":null,"backgroundTags":[],' +
      '"clipartTags":[],"fontTags":[],"frameTags":[],"maskTags":[],"layoutTags":[],"themePhotoTags":[]}',
  ],
  [new SkinData(), '{"__type":"SkinData","pages":[],"defaultBgColor":""}'],
  [
    new SkinLayerData(),
    '{"__type":"SkinLayerData","id":"","position":0,"type":"color","url":"","colorHex":"","offsetX":0,"offsetY":0,' +
      '"slideWidth":0,"slideHeight":0,"verticalSnapEdge":"top","horizontalSnapEdge":"left","imageWidth":0,' +
      '"imageHeight":0}',
  ],
  [
    new PagesSettings(),
    '{"__type":"PagesSettings","pagesFrom":0,"pagesTo":0,"pagesInitial":0,"additionalPagesMultiplier":1}',
  ],
  [
    new FontAssetData(),
    '{"__type":"FontAssetData","id":"","tags":[],"url":"","displayFontFamily":"","regular":null,"bold":null,' +
      '"italic":null,"boldItalic":null}',
  ],
  [
    new FontFaceAssetData('/f.ttf', 'Lora', 700, 'ITALIC', 'NORMAL'),
    '{"__type":"FontFaceAssetData","url":"/f.ttf","fontFamily":"Lora","weight":700,"slant":"ITALIC","stretch":"NORMAL"}',
  ],
  [
    new FrameAssetData(),
    '{"__type":"FrameAssetData","id":"","tags":[],"url":"","originalImageSize":null,"mimetype":"","x":0,"y":0,' +
      '"width":0,"height":0,"frameToSlideDiagonalRatio":0}',
  ],
  [new FileData('abc', 'userMedia'), '{"__type":"FileData","id":"abc","repository":"userMedia"}'],
  [
    new SaveProjectDebugData(),
    '{"__type":"SaveProjectDebugData","saveSource":null,"mobileDebugData":null,"userAgent":"",' +
      '"internalSessionId":"","appBuildInfo":"","badlyDecodedOrIncorrectSizePhotos":[],"unprocessedAttributes":[],' +
      '"savedAttributes":[],"projectValidationStatus":""}',
  ],
  [
    new MobileProjectDebugData(),
    '{"__type":"MobileProjectDebugData",' +
      '"smartAnalyticsAndDebugData":{"__type":"SmartAnalyticsAndDebugData","algorithmsDebugData":[]}}',
  ],
  [new AlgorithmDebugData('time'), '{"__type":"AlgorithmDebugData","algorithmName":"time","clusteringIteration":[]}'],
  [
    new SimpleClusterDebugData(),
    '{"__type":"SimpleClusterDebugData","id":"","size":0,"averageExifCreateTime":"","clusterDeltaCreationDate":"",' +
      '"clusterType":"","photos":[]}',
  ],
])('a new record is written in the form that stored documents have: $__type', (record, text) => {
  expect(JSON.stringify(record)).toBe(text);
});

test('a policy lists the kinds in their order, each with its rules and then its flags', () => {
  const kinds =
    'backgrounds cliparts ellipses frames layouts masks roundedRectangles themePhotos contentImages textComponents';
  const keys = kinds
    .split(' ')
    .flatMap((kind) => [`advanced${kind[0]!.toUpperCase()}${kind.slice(1)}`, `${kind}Object`]);
  expect(Object.keys(JSON.parse(JSON.stringify(new ComponentPolicyData())) as object)).toEqual(['__type', ...keys]);
});
