/*
 * Checks the sizes of spreads, and which format and which page of a skin a slide gets by its index
 * and the type of product. The helpers fill document objects with just the fields that a case
 * needs, and the tests read the result through `Parameters` or `WorkspacePage`. Layers are told
 * apart by ids that name their page and their side of the slide.
 */
import { expect, test } from 'vitest';
import { ProductType } from '@/engine/constants/ProductType';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { CoverWorkspacePageData } from '@/engine/geometry/CoverWorkspacePageData';
import { sampleWorkspace } from '@/engine/geometry/sampleSegments';
import { ProjectParamsData } from '@/engine/model/project/ProjectParamsData';
import { SkinData } from '@/engine/model/project/SkinData';
import { SkinLayerData } from '@/engine/model/project/SkinLayerData';
import { SkinPageData } from '@/engine/model/project/SkinPageData';
import { Parameters } from './Parameters';
import { WorkspacePage } from './WorkspacePage';

const { PHOTOBOOK, CALENDAR, PRINTS, CANVAS, SIMPLE_PRODUCT, CUSTOMER_RESOURCE_PRODUCT } = ProductType;
const { HORIZONTAL, VERTICAL } = WorkspaceSplit;

const createParameters = (fields: Partial<ProjectParamsData>) =>
  new Parameters(Object.assign(new ProjectParamsData(), fields));
const createWorkspace = (id: string, fields = {}) => sampleWorkspace({ width: 210, height: 297 }, { id, ...fields });

/** Each page has a layer behind and one in front of the slide, named after the page. */
function createSkin(pageNames: string[], defaultBgColor = ''): SkinData {
  const skin = Object.assign(new SkinData(), { defaultBgColor });
  for (const name of pageNames) {
    const page = new SkinPageData();
    // The negative position puts a layer behind the slide, 0 puts it in front.
    page.layers.push(
      Object.assign(new SkinLayerData(), { id: `${name} behind`, position: -1 }),
      Object.assign(new SkinLayerData(), { id: `${name} before`, position: 0 }),
    );
    skin.pages.push(page);
  }
  return skin;
}

test('a spread is as wide as both pages and the spine between them', () => {
  const format = createWorkspace('w').pages.get(0)!;
  const cover = new CoverWorkspacePageData(() => 12);
  cover.fillWithWorkspacePageData(format);
  cover.currentSpineWidthMM = 12;
  const wide = new WorkspacePage(cover, HORIZONTAL);
  // 210 + 12 + 210 = 432 mm, which is 432 / 25.4 = 17.0079 inches.
  expect([wide.widthInMM, wide.heightInMM]).toEqual([432, 297]);
  expect(wide.widthInInches).toBeCloseTo(17.0079, 4);
  // The ratio of one page leaves the spine out.
  expect(wide.singlePageAspectRatio).toBeCloseTo(210 / 297);

  const high = new WorkspacePage(format, VERTICAL);
  // Split the other way, the height doubles instead: 2 × 297 = 594. A plain page adds no spine.
  expect([high.widthInMM, high.heightInMM, high.allowLayoutChange]).toEqual([210, 594, true]);
});

// In each row: the type, the formats that the project has, and those expected for slides 0 and 1.
// A book that lacks one of its formats uses the other for both slides.
test.each([
  ['a book', PHOTOBOOK, ['cover', 'block'], ['cover', 'block']],
  ['a book without a cover', PHOTOBOOK, ['block'], ['block', 'block']],
  ['a cover alone', PHOTOBOOK, ['cover'], ['cover', 'cover']],
  ['a calendar', CALENDAR, ['plain', 'cover'], ['plain', 'plain']],
  ['prints', PRINTS, ['plain'], ['plain', 'plain']],
  ['a resource', CUSTOMER_RESOURCE_PRODUCT, ['plain'], [undefined, undefined]],
] as const)('the formats of the first two slides of %s', (_case, productType, ids: readonly string[], expected) => {
  const get = (id: string) => (ids.includes(id) ? createWorkspace(id) : null);
  const parameters = createParameters({
    workspace: get('plain'),
    coverWorkspace: get('cover'),
    blockWorkspace: get('block'),
  });
  // A format of null reads as undefined here, as for the resource.
  expect([0, 1].map((index) => parameters.getWorkspaceBySlideIndex(index, productType)?.id)).toEqual(expected);
});

test('slides past the pages of a skin show its background only, where it has a colour', () => {
  const workspace = createWorkspace('w');
  const getLayers = (index: number, skin: SkinData, product: ProductType = CANVAS, space = workspace) =>
    createParameters({ skin, workspace: space })
      .getAssociatedSkinPage(index, product)
      ?.layers.map(({ id }) => id);

  const coloured = createSkin(['a', 'b'], '#fff');
  expect(getLayers(1, coloured)).toEqual(['b behind', 'b before']);
  // Slide 5 is past both pages, so it gets the first page without the layer in front.
  expect(getLayers(5, coloured)).toEqual(['a behind']);
  expect(getLayers(5, createSkin(['a', 'b']))).toBeUndefined();
  const endless = createWorkspace('w', { allowMoreSlidesThanPages: true });
  // Where more slides than pages are allowed, the first page comes back whole, with both layers.
  expect(getLayers(5, coloured, SIMPLE_PRODUCT, endless)).toEqual(['a behind', 'a before']);
  // Prints get no skin page even though the project has a skin.
  expect(getLayers(0, coloured, PRINTS)).toBeUndefined();
});

test('the first slide of a book takes the skin of the cover, also without a cover format', () => {
  const parameters = createParameters({ blockWorkspace: createWorkspace('block'), blockSkin: createSkin(['block']) });
  // Formats fall back from the cover to the block, but skins don't: the cover gets none rather
  // than that of the block.
  expect(parameters.getAssociatedSkinPage(0, PHOTOBOOK)).toBeNull();
  // The layer's position in the document is -1, yet its `zIndex` starts at 0.
  expect(parameters.getAssociatedSkinPage(1, PHOTOBOOK)?.backgroundLayers[0]?.zIndex).toBe(0);
});
