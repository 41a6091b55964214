import type { Controls } from '../control/Controls';
import { backgroundAssets, clipartAssets } from '../designs/assets';
import { families, familyOfProduct } from '../designs/families';
import { familyDocument, productDocument } from '../designs/familyDocuments';
import { layoutAssets, layoutDocument } from '../designs/layouts';
import { type AttributeValues, projectParams } from '../designs/projectDocuments';
import type { DocumentContext } from '../designs/tagged';
import { themeDesign } from '../designs/themes';
import { type Call, Refusal, Router } from '../http/Router';
import { allProducts } from '../shop/offer/catalogue';
import { regionOf } from '../shop/regions';
import { shopTexts } from '../shop/texts/shopTexts';

export const contextOf = (call: Call): DocumentContext => ({
  origin: call.origin,
  language: regionOf(call.header('x-yol-store-name')).language,
  today: new Date(),
});

export function notFound(): never {
  throw new Refusal(404, { id: 'not_found' });
}

export const familyById = (id: unknown) => families.find((family) => family.id === String(id)) ?? notFound();

/** The name that the shop gives an editor product. */
export function productName(productId: string, { language }: DocumentContext): string {
  for (const { key, formats } of allProducts) {
    const format = formats.find(({ editorProduct }) => editorProduct === productId);
    if (format) return `${shopTexts[regionOf(language).language].products[key].name} ${format.name}`;
  }
  return productId;
}

/** A query value that holds a JSON list. */
function listOf(call: Call, key: string): unknown[] {
  const text = call.url.searchParams.get(key);
  if (!text) return [];
  try {
    const value: unknown = JSON.parse(text);
    if (Array.isArray(value)) return value;
  } catch {
    // Refused below, like everything else that is no list.
  }
  throw new Refusal(400, { error: `"${key}" is not a list.` });
}

/** Products, their families, and what designs are made of. */
export function catalogueRoutes(controls: Controls): Router {
  const appVersions = () => ({
    requiredVersion: controls.requiredVersion,
    recommendedVersion: controls.recommendedVersion,
  });
  return new Router()
    .on('GET /mobile-apps/:flavor', appVersions)
    .on('GET /mobile-mobile-version', appVersions)
    .on('GET /products/:id', (call) => {
      const id = call.params.id ?? '';
      return productDocument(familyOfProduct(id) ?? notFound(), id, productName(id, contextOf(call)));
    })
    .on('GET /product-families/:id', (call) => familyDocument(familyById(call.params.id), contextOf(call)))
    .on('GET /project-params', (call) => {
      const family = familyById(call.url.searchParams.get('productFamilyId'));
      return listOf(call, 'params').map((values) => projectParams(family, values as AttributeValues, contextOf(call)));
    })
    .on('GET /assets/backgrounds', (call) => backgroundAssets(listOf(call, 'ids').map(String), call.origin))
    .on('GET /assets/cliparts', (call) => clipartAssets(listOf(call, 'ids').map(String), call.origin))
    .on('GET /assets/layouts', (call) => layoutAssets(listOf(call, 'tagIds').map(String), call.origin));
}

/** The documents that the catalogue refers to by address. */
export function documentRoutes(): Router {
  return new Router().on('GET /:kind/:file', ({ params }) => {
    const { kind = '', file = '' } = params;
    const name = file.replace(/\.json$/, '');
    return (kind === 'layouts' ? layoutDocument(name) : themeDesign(kind, name)) ?? notFound();
  });
}
