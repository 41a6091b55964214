import { calendarContent } from './calendarContent';
import type { Family } from './families';
import { layoutTags } from './layouts';
import { type DocumentContext, type Json, type Tagged, tagged } from './tagged';
import { type DesignKind, themes } from './themes';

/** Attribute id to value id. */
export type AttributeValues = Record<string, string>;

interface PageFormat {
  id: string;
  bleed: number;
  size: [width: number, height: number];
  splitType: 'split_h' | 'joined';
  spine?: number;
  endPaper?: boolean;
  allowMoreSlidesThanPages?: boolean;
}

function workspace({
  id,
  bleed,
  size,
  splitType,
  spine = 0,
  endPaper = false,
  allowMoreSlidesThanPages = false,
}: PageFormat): Tagged {
  const [width, height] = size;
  const margins = (name: string, value: number) =>
    Object.fromEntries(['Left', 'Right', 'Top', 'Bottom'].map((side) => [name + side, value]));
  return tagged('WorkspaceData', {
    id,
    photoDpiWarning: 150,
    photoDpiError: 100,
    endPaper,
    allowMoreSlidesThanPages,
    splitType,
    reloadDesignOnWorkspaceChange: false,
    pages: [
      tagged('WorkspacePageData', {
        id: `${id}-page`,
        name: id,
        width,
        height,
        thickness: 0,
        spineWidthOffset: spine,
        spineType: spine ? 'fixed' : '',
        quantizedSpines: [],
        ...margins('edgeWidth', bleed),
        ...margins('safeWidth', 5),
        ...margins('snapWidth', 0),
        edgeWidthInner: 0,
        edgeInnerType: 'overlapping_pages',
        componentPolicy: tagged('ComponentPolicyData'),
      }),
    ],
  });
}

function theme(kind: DesignKind, themeId: string, family: Family, origin: string): Tagged {
  const { id, name } = themes.find((candidate) => candidate.id === themeId) ?? themes[0]!;
  const noTags = Object.fromEntries(
    ['background', 'clipart', 'font', 'frame', 'mask', 'themePhoto'].map((category) => [`${category}Tags`, []]),
  );
  return tagged('ThemeData', {
    id: `${kind}-${id}`,
    name,
    jsonUrl: `${origin}/editor/documents/${kind}/${id}.json`,
    designWorkspace: null,
    ...noTags,
    layoutTags: family.layouts ? layoutTags(family.layouts) : [],
  });
}

/** A paper edge around the pages of a folded book. */
const skin = (origin: string) =>
  tagged('SkinData', {
    defaultBgColor: '',
    pages: [
      tagged('SkinPageData', {
        layers: [
          tagged('SkinLayerData', {
            id: 'paper',
            position: -1,
            type: 'png',
            url: `${origin}/pictures/skin-paper.png`,
            colorHex: '',
            offsetX: 100,
            offsetY: 50,
            slideWidth: 800,
            slideHeight: 700,
            verticalSnapEdge: 'top',
            horizontalSnapEdge: 'left',
            imageWidth: 1e3,
            imageHeight: 800,
          }),
        ],
      }),
    ],
  });

/** Everything that a choice of attribute values decides. The values come back as they were sent: the app looks the set up by them. */
export function projectParams(
  family: Family,
  attributeValues: AttributeValues,
  { origin, language }: DocumentContext,
  slideCopies: Json = {},
): Tagged {
  const { designs, formats, pages, bleed } = family;
  const size = formats[attributeValues.format ?? ''] ?? Object.values(formats)[0]!;
  const themeId = attributeValues.theme ?? '';
  const themeOf = (kind: DesignKind) => theme(kind, themeId, family, origin);
  const isBook = designs !== null && 'cover' in designs;
  const [pagesFrom, pagesTo, pagesInitial, additionalPagesMultiplier] = pages ?? [];
  const book = isBook && {
    coverWorkspace: workspace({ id: 'cover', bleed, size, splitType: 'split_h', spine: 6 }),
    blockWorkspace: workspace({
      id: 'block',
      bleed,
      size,
      splitType: 'split_h',
      endPaper: family.endPaper ?? false,
      allowMoreSlidesThanPages: true,
    }),
    coverTheme: themeOf(designs.cover),
    blockTheme: themeOf(designs.block),
    ...(family.hasSkin && { coverSkin: skin(origin), blockSkin: skin(origin) }),
  };
  const whole = !isBook && {
    workspace: workspace({
      id: 'page',
      bleed,
      size,
      splitType: 'joined',
      allowMoreSlidesThanPages: family.productType !== 'canvas',
    }),
    theme: designs && themeOf(designs.whole),
  };
  return tagged('ProjectParamsData', {
    slideCopies,
    attributeValues,
    workspace: null,
    coverWorkspace: null,
    blockWorkspace: null,
    theme: null,
    coverTheme: null,
    blockTheme: null,
    skin: null,
    coverSkin: null,
    blockSkin: null,
    ...book,
    ...whole,
    calendarContent: family.productType === 'calendar' ? calendarContent(language) : null,
    pagesSettings:
      pages &&
      tagged('PagesSettings', {
        pagesFrom: pagesFrom!,
        pagesTo: pagesTo!,
        pagesInitial: pagesInitial!,
        additionalPagesMultiplier: additionalPagesMultiplier!,
      }),
  });
}

interface Save {
  pageCount: number;
  extraData: Json;
  url: string;
  clearPhotosRequired?: boolean;
}

export interface ProjectRecord {
  id: string;
  createdAt: string;
  thumbnailUrl: string;
  save: Save;
  params: Tagged[];
  product: Tagged | null;
}

/** A project never saved has a save too: the app writes where the project came from into its extra data. */
export const emptySave: Save = { pageCount: 0, extraData: {}, url: '' };

export const projectDocument = (
  family: Family,
  { id, createdAt, thumbnailUrl, save, params, product }: ProjectRecord,
): Tagged =>
  tagged('ProjectData', {
    id,
    editorType: 'mobile',
    productFamilyId: Number(family.id),
    pageCount: save.pageCount,
    daysToDeletion: 30,
    createTime: createdAt,
    projectLogoUrl: '',
    thumbnailUrl,
    projectSave: tagged('ProjectSaveData', {
      pageCount: save.pageCount,
      clearPhotosRequired: save.clearPhotosRequired ?? false,
      extraData: save.extraData,
      url: save.url,
    }),
    params,
    product,
  });
