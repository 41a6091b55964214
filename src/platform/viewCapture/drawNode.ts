import { type FileRequest, readForPicture } from './readForPicture';
import { untilHandsAreOff } from './untilHandsAreOff';

/** What XML doesn't know, and halves of characters that no address can hold. */
// oxlint-disable-next-line no-control-regex -- they are what is looked for
const unknownToXml = /[\p{Surrogate}\0-\x08\v\f\x0E-\x1F]/gu;

const escape = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;');

function getRules(): CSSRule[] {
  return Array.from(document.styleSheets).flatMap((sheet) => {
    try {
      return Array.from(sheet.cssRules);
    } catch {
      // Of another server.
      return [];
    }
  });
}

const unquote = (name = '') => name.trim().replace(/^["']|["']$/g, '');

/** The faces in which the node's texts are set. */
function findFaces(node: HTMLElement, rules: readonly CSSRule[]): { rule: CSSFontFaceRule; file: string }[] {
  const names = new Set<string>();
  const texts = document.createTreeWalker(node, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const { parentElement } = texts.currentNode;
    if (parentElement) names.add(unquote(getComputedStyle(parentElement).fontFamily.split(',')[0]));
  }
  return rules.flatMap((rule) => {
    if (!(rule instanceof CSSFontFaceRule) || !names.has(unquote(rule.style.getPropertyValue('font-family'))))
      return [];
    const [, file] = /url\(["']?([^"')]+)/.exec(rule.style.getPropertyValue('src')) ?? [];
    return file ? [{ rule, file }] : [];
  });
}

/** Turned and tilted pictures need more pixels than they cover. */
const sharpness = 1.5;

/** No larger than it is seen, where its size is known. */
function requestPicture(
  { src, naturalWidth, naturalHeight, offsetWidth, offsetHeight }: HTMLImageElement,
  scale: number,
) {
  const ratio = Math.max(offsetWidth / naturalWidth, offsetHeight / naturalHeight) * scale * sharpness;
  const request: FileRequest = { address: src };
  if (!(ratio > 0 && ratio < 1)) return request;
  return { ...request, size: { width: Math.ceil(naturalWidth * ratio), height: Math.ceil(naturalHeight * ratio) } };
}

/**
 * The node as it is now, as a JPEG file. The browser draws it as a picture in a picture, which has no other files than
 * those that it brings along; nothing of the page around it is touched, so the time doesn't depend on the page. The node
 * must stand in the flow of its parent and have its looks from no element around it.
 */
export async function drawNode(node: HTMLElement, width: number): Promise<Blob> {
  const { offsetWidth, offsetHeight } = node;
  const height = Math.round((width * offsetHeight) / offsetWidth);
  const copy = node.cloneNode(true) as HTMLElement;
  const pictures = Array.from(node.querySelectorAll('img'), (picture) => requestPicture(picture, width / offsetWidth));
  const rules = getRules();
  const faces = findFaces(node, rules);
  // From here on another screen may cover the node.
  await untilHandsAreOff();
  const contents = await readForPicture([...pictures, ...faces.map(({ file }) => ({ address: file }))]);
  const faceContents = contents.slice(pictures.length);
  copy.querySelectorAll('img').forEach((picture, index) => {
    const content = contents[index];
    // The browser would draw a sign for it.
    if (!content) return picture.remove();
    picture.src = content;
    picture.removeAttribute('loading');
    // One that had not arrived on the page yet is hidden there, and is here now.
    picture.style.removeProperty('opacity');
    picture.parentElement?.querySelector('[data-ground]')?.remove();
  });
  const css = [
    ...rules.filter((rule) => !(rule instanceof CSSFontFaceRule)).map(({ cssText }) => cssText),
    ...faces.map(({ rule, file }, index) => rule.cssText.replace(file, faceContents[index] ?? '')),
  ].join('\n');

  const xml = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${offsetWidth} ${offsetHeight}"><foreignObject width="100%" height="100%"><style xmlns="http://www.w3.org/1999/xhtml">${escape(css)}</style>${new XMLSerializer().serializeToString(copy)}</foreignObject></svg>`;
  const drawing = new Image();
  drawing.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(xml.replace(unknownToXml, ''))}`;
  await drawing.decode();

  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const context = canvas.getContext('2d');
  if (!context) throw new Error('There is nothing to draw on');
  // JPEG files know no transparency.
  context.fillStyle = '#ffffff';
  context.fillRect(0, 0, width, height);
  context.drawImage(drawing, 0, 0, width, height);
  return new Promise((resolve, reject) => {
    const take = (file: Blob | null) => (file ? resolve(file) : reject(new Error('The view could not be drawn')));
    canvas.toBlob(take, 'image/jpeg', 0.9);
  });
}
