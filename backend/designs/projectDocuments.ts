import { calendarContent } from './calendarContent';
import type { Family } from './families';
import { layoutTags } from './layouts';
import { designSpine } from './pages/books';
import type { Size } from './pages/Sheet';
import { skin } from './skins';
import { type DocumentContext, type Json, type Tagged, tagged } from './tagged';
import { type DesignKind, designName } from './themes';
import { themes } from './themes';
import { workspace } from './workspaces';

/** Attribute id to value id. */
export type AttributeValues = Record<string, string>;

/** The pages that a format's design was drawn for: those whose shape comes nearest. */
function designPage({ formats, designPages = Object.values(formats) }: Family, [width, height]: Size): Size {
  const distance = (page: Size) => Math.abs(Math.log((page[0] * height) / (page[1] * width)));
  const isSame = (page: Size) => page[0] === width && page[1] === height;
  return designPages.find(isSame) ?? designPages.toSorted((a, b) => distance(a) - distance(b))[0]!;
}

interface ThemePart {
  kind: DesignKind;
  themeId: string;
  family: Family;
  size: Size;
  origin: string;
  isCover?: boolean;
}

function theme({ kind, themeId, family, size, origin, isCover = false }: ThemePart): Tagged {
  const { id, name } = themes.find((candidate) => candidate.id === themeId) ?? themes[0]!;
  const noTags = Object.fromEntries(
    ['background', 'clipart', 'font', 'frame', 'mask', 'themePhoto'].map((category) => [`${category}Tags`, []]),
  );
  const page = designPage(family, size);
  const isBook = family.productType === 'photobook';
  const isDrawnForSize = page[0] === size[0] && page[1] === size[1];
  const designWorkspace = workspace({
    id: `design-${kind}`,
    bleed: family.bleed,
    size: page,
    splitType: isBook ? 'split_h' : 'joined',
    allowMoreSlidesThanPages: true,
    ...(isCover && { spine: { type: 'fixed', width: designSpine } }),
  });
  return tagged('ThemeData', {
    id: `${kind}-${id}`,
    name,
    jsonUrl: `${origin}/editor/documents/${kind}/${designName(id, page)}.json`,
    designWorkspace: isDrawnForSize ? null : designWorkspace,
    ...noTags,
    layoutTags: family.layouts ? layoutTags(family.layouts) : [],
  });
}

function pageSize({ formats }: Family, { format = '', orientation }: AttributeValues): Size {
  const [width, height] = formats[format] ?? Object.values(formats)[0]!;
  return orientation === 'portrait' ? [height, width] : [width, height];
}

/** Everything that a choice of attribute values decides. The values come back as they were sent: the app looks the set up by them. */
export function projectParams(
  family: Family,
  attributeValues: AttributeValues,
  context: DocumentContext,
  slideCopies: Json = {},
): Tagged {
  const { origin } = context;
  const { designs, pages, bleed, productType } = family;
  const size = pageSize(family, attributeValues);
  const themeId = attributeValues.theme ?? '';
  const themeOf = (kind: DesignKind, isCover = false) => theme({ kind, themeId, family, size, origin, isCover });
  const isBook = designs !== null && 'cover' in designs;
  const [pagesFrom, pagesTo, pagesInitial, additionalPagesMultiplier] = pages ?? [];
  const book = isBook && {
    coverWorkspace: workspace({
      id: 'cover',
      bleed,
      size,
      splitType: 'split_h',
      ...(family.spine && { spine: family.spine }),
    }),
    blockWorkspace: workspace({
      id: 'block',
      bleed,
      size,
      splitType: 'split_h',
      endPaper: family.endPaper ?? false,
      allowMoreSlidesThanPages: true,
    }),
    coverTheme: themeOf(designs.cover, true),
    blockTheme: themeOf(designs.block),
    ...(family.skin && { coverSkin: skin(family.skin, origin) }),
    ...(family.skin === 'paper' && { blockSkin: skin(family.skin, origin) }),
  };
  const whole = !isBook && {
    workspace: workspace({
      id: 'page',
      bleed,
      size,
      splitType: 'joined',
      allowMoreSlidesThanPages: productType === 'calendar' || productType === 'prints',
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
    calendarContent: productType === 'calendar' ? calendarContent(context, family.hasNameDays) : null,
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
  { origin }: DocumentContext,
): Tagged =>
  tagged('ProjectData', {
    id,
    editorType: 'mobile',
    productFamilyId: Number(family.id),
    pageCount: save.pageCount,
    daysToDeletion: 30,
    createTime: createdAt,
    projectLogoUrl: `${origin}/pictures/logo.webp`,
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
