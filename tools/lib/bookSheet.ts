// Draws all slides of a book on one sheet, as an HTML document.
import type { RectLike } from '../../src/engine/base/geometryTypes';
import { RectUtil } from '../../src/engine/base/RectUtil';
import { UnitsUtil } from '../../src/engine/base/UnitsUtil';
import { WorkspacePageUtil } from '../../src/engine/lookup/WorkspacePageUtil';
import type { CompData } from '../../src/engine/model/document/CompData';
import { ContentImageData } from '../../src/engine/model/document/ContentImageData';
import type { SlideData } from '../../src/engine/model/document/SlideData';
import { VarnelLabelData } from '../../src/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '../../src/engine/model/EditorSegments';

/** The address of a photo's picture, or of a background's. */
type FindPicture = (id: string) => string | undefined;

const columns = 4;
const slideWidth = 460;

const place = ({ x, y, width, height }: RectLike) => `x="${x}" y="${y}" width="${width}" height="${height}"`;

/** The part that is shown fills the place, so that a wrong crop shows as a distorted picture. */
const picture = (address: string, { x, y, width, height }: RectLike, crop: RectLike) =>
  `<svg ${place({ x, y, width, height })} viewBox="${crop.x} ${crop.y} ${crop.width} ${crop.height}" preserveAspectRatio="none">
    <image href="${address}" width="1" height="1" preserveAspectRatio="none"/></svg>`;

function drawPhoto(slot: ContentImageData, box: RectLike, findPicture: FindPicture): string {
  const address = slot.fileData && findPicture(slot.fileData.id);
  const { sizeInMM, color } = slot.simpleFrame;
  const frame = sizeInMM
    ? `<rect ${place({
        x: box.x - sizeInMM,
        y: box.y - sizeInMM,
        width: box.width + 2 * sizeInMM,
        height: box.height + 2 * sizeInMM,
      })} fill="${UnitsUtil.colorDec2Hex(color)}" stroke="#999" stroke-width="0.3"/>`
    : '';
  const photo = address ? picture(address, box, slot.imageRect) : `<rect ${place(box)} fill="#f3c"/>`;
  const bitmapFrame = slot.bitmapFrameId ? `<rect ${place(box)} fill="none" stroke="#a73" stroke-width="3"/>` : '';
  return frame + photo + bitmapFrame;
}

function drawLabel(label: VarnelLabelData, box: RectLike): string {
  const size = UnitsUtil.pt2mm(label.fontSize);
  const [x, anchor] = { left: [0, 'start'], center: [0.5, 'middle'], right: [1, 'end'] }[label.textAlign as 'left'] ?? [
    0,
    'start',
  ];
  return `<rect ${place(box)} fill="none" stroke="#bbb" stroke-width="0.3" stroke-dasharray="2"/>
    <text x="${box.x + box.width * Number(x)}" y="${box.y + size}" font-size="${size}" text-anchor="${anchor}"
      fill="${UnitsUtil.colorDec2Hex(label.color)}" opacity="0.6">${label.text || 'Text'}</text>`;
}

function drawComponent(component: CompData, box: RectLike, findPicture: FindPicture): string {
  if (component instanceof ContentImageData) return drawPhoto(component, box, findPicture);
  if (component instanceof VarnelLabelData) return drawLabel(component, box);
  const fill = 'fillColor' in component ? UnitsUtil.colorDec2Hex(component.fillColor as number) : '#ccc';
  return component.type === 'ellipse'
    ? `<ellipse cx="${box.x + box.width / 2}" cy="${box.y + box.height / 2}" rx="${box.width / 2}" ry="${box.height / 2}" fill="${fill}"/>`
    : `<rect ${place(box)} fill="${fill}"/>`;
}

function drawSlide(slide: SlideData, book: EditorSegments, findPicture: FindPicture): string {
  const page = WorkspacePageUtil.getWorkspacePage(slide.id, book)!;
  const { width, height } = page.contentRectMM!;
  const { fileData, backgroundColor } = slide.background.primary;
  const ground = fileData && findPicture(fileData.id);
  const components = slide.components.map((component) => {
    const area = component.getCoordinatesRectMM(page);
    const box = RectUtil.$scale(component, area);
    box.x += area.x;
    box.y += area.y;
    return `<g transform="rotate(${component.rotation} ${box.x} ${box.y})">${drawComponent(component, box, findPicture)}</g>`;
  });
  return `<svg viewBox="0 0 ${width} ${height}" width="${slideWidth}">
    <rect width="${width}" height="${height}" fill="${UnitsUtil.colorDec2Hex(backgroundColor, '#ffffff')}"/>
    ${ground ? picture(ground, { x: 0, y: 0, width, height }, { x: 0, y: 0, width: 1, height: 1 }) : ''}
    ${components.join('\n')}
    <path d="M${width / 2} 0V${height}" stroke="#888" stroke-width="0.4" stroke-dasharray="3"/>
  </svg>`;
}

export function bookSheet(book: EditorSegments, title: string, findPicture: FindPicture): string {
  const slides = book.presentation.slides.map(
    (slide, index) => `<figure>${drawSlide(slide, book, findPicture)}<figcaption>${index}</figcaption></figure>`,
  );
  return `<style>
      body { margin: 12px; width: ${columns * (slideWidth + 12)}px; background: #d5d5d5; font: 13px sans-serif }
      main { display: grid; grid-template-columns: repeat(${columns}, ${slideWidth}px); gap: 10px 12px }
      figure { margin: 0 } svg { display: block }
    </style>
    <h3>${title}</h3><main>${slides.join('\n')}</main>`;
}
