import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { createEditorApi } from '../../tests/editorBackend';
import { setUpSampleEngine } from '../../tests/sampleEngine';
import { BindUtil } from '@/engine/base/BindUtil';
import { PagesSlideCorrelationsResolver } from '@/engine/geometry/PagesSlideCorrelationsResolver';
import { EditorActions } from '@/engine/lookup/EditorActions';
import type { ClipartData } from '@/engine/model/document/ClipartData';
import { ApiUtil } from '@/engine/model/product/ApiUtil';
import type { ProductData } from '@/engine/model/product/ProductData';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import type { ReplyRecord } from '@/engine/model/product/replyRecords';
import { YolCreateNewPresentation } from '@/engine/operations/processes/YolCreateNewPresentation';
import { YolCreateNewProject } from '@/engine/operations/processes/YolCreateNewProject';
import { YolEditorInitializer } from '@/engine/operations/YolEditorInitializer';
import type { EditorApi } from '@/engine/ports/EditorApi';
import { allProducts } from '../shop/offer/catalogue';
import { startTestBackend } from '../testBackend';

let backend: Awaited<ReturnType<typeof startTestBackend>>;
let editorApi: EditorApi;

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  backend = await startTestBackend();
  editorApi = createEditorApi(backend);
  setUpSampleEngine();
});
// As when the editor closes: what one family sets must not reach the next.
afterEach(() => YolEditorInitializer.clean());
afterAll(async () => {
  vi.restoreAllMocks();
  await backend.stop();
});

const read = async (path: string) => (await backend.send<ReplyRecord>('GET', `/editor/api/editor/${path}/`)).body;

test.each(allProducts.map(({ key, editorFamily, formats }) => [key, editorFamily, formats] as const))(
  'everything that the shop sells as "%s" becomes a project with all that its design names',
  async (key, familyId, formats) => {
    for (const { editorProduct } of formats) {
      const product = BindUtil.initDeserializedObject<ProductData>(
        ApiUtil.simplifyProductDataResponse(await read(`products/${editorProduct}`)),
      );
      expect(product.productFamilyId).toBe(familyId);
      const productFamily = BindUtil.initDeserializedObject<ProductFamily>(
        ApiUtil.simplifyProductFamilyResponse(await read(`product-families/${familyId}`)),
      );
      EditorActions.setupStartingAttributes(product, productFamily, new Date());
      const dependencies = { getSessionId: async () => '' };
      const project = await YolCreateNewProject.create({ productFamily }, editorApi, dependencies, true);
      const segments = await YolCreateNewPresentation.create({ product, productFamily }, project, editorApi);

      const { presentation, assets } = segments as Required<typeof segments>;
      const isPrints = productFamily.productType === 'prints';
      const pages = PagesSlideCorrelationsResolver.getCurrentPageCount(segments);
      // Books that follow the photos begin with all their pages.
      const { pagesTo, pagesInitial } = project.pagesSettings ?? { pagesTo: 1, pagesInitial: 1 };
      const expected = key === 'linen' ? pagesTo : pagesInitial;
      expect(pages).toBe(isPrints ? 0 : expected);
      expect(presentation.getAllComps({ ofType: 'contentImage' }).length > 0).toBe(!isPrints);
      const cliparts = presentation.getAllComps<ClipartData>({ ofType: 'clipart' }).map(({ assetId }) => assetId);
      expect(
        assets.clipart
          .toArray()
          .map(({ id }) => id)
          .toSorted(),
      ).toEqual([...new Set(cliparts)].toSorted());
    }
  },
);
