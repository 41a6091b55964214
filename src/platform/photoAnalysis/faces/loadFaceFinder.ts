import { setWasmPaths } from '@tensorflow/tfjs-backend-wasm';
import { loadGraphModel } from '@tensorflow/tfjs-converter';
import {
  dispose,
  div,
  expandDims,
  pad,
  setBackend,
  slice,
  sub,
  type Tensor,
  tensor3d,
  tidy,
} from '@tensorflow/tfjs-core';
import type { RectRecord } from '@/common/Rect';
import type { Pixels } from '@/platform/photoAnalysis/types';
import type { Face } from './types';

/** The network looks at a square of that many pixels. */
export const faceFinderSize = 256;
const leastCertainty = 0.5;

/** Where the network looks for faces: several of them around the middle of each cell, row by row. */
const grids = [
  { cells: 16, facesPerCell: 2, scores: 'Identity', boxes: 'Identity_2' },
  { cells: 8, facesPerCell: 6, scores: 'Identity_1', boxes: 'Identity_3' },
] as const;
const outputNames = grids.flatMap(({ scores, boxes }) => [scores, boxes]);
/** Numbers for each face: its middle, counted from that of the cell, its size, and six points that aren't used here. */
const numbersPerFace = 16;

/** Two that share more than this of what they cover together are one face. */
const sameFace = 0.3;

function getOverlap(one: RectRecord, other: RectRecord): number {
  const width = Math.min(one.x + one.width, other.x + other.width) - Math.max(one.x, other.x);
  const height = Math.min(one.y + one.height, other.y + other.height) - Math.max(one.y, other.y);
  const shared = Math.max(0, width) * Math.max(0, height);
  return shared / (one.width * one.height + other.width * other.height - shared);
}

/** `folder` holds the network and the WebAssembly that runs it. The photos' longer side must not exceed the square. */
export async function loadFaceFinder(folder: string, wasmFolder = folder): Promise<(photo: Pixels) => Promise<Face[]>> {
  setWasmPaths(wasmFolder);
  if (!(await setBackend('wasm'))) throw new Error('WebAssembly does not run here.');
  const network = await loadGraphModel(`${folder}blazeface.json`);

  return async ({ width, height, data }) => {
    const outputs = tidy(() => {
      const photo = slice(tensor3d(new Uint8Array(data), [height, width, 4]), 0, [height, width, 3]);
      const square = pad(photo, [
        [0, faceFinderSize - height],
        [0, faceFinderSize - width],
        [0, 0],
      ]);
      const input = expandDims(sub(div(square, 127.5), 1));
      return network.execute(input, outputNames) as Tensor[];
    });
    const numbers = await Promise.all(outputs.map((output) => output.data()));
    dispose(outputs);

    const found = grids.flatMap(({ cells, facesPerCell }, grid) => {
      const [scores, boxes] = [numbers[grid * 2]!, numbers[grid * 2 + 1]!];
      return Array.from(scores, (score, index): Face => {
        const cell = Math.floor(index / facesPerCell);
        const [x = 0, y = 0, boxWidth = 0, boxHeight = 0] = boxes.subarray(index * numbersPerFace);
        return {
          x: (((cell % cells) + 0.5) * (faceFinderSize / cells) + x - boxWidth / 2) / width,
          y: ((Math.floor(cell / cells) + 0.5) * (faceFinderSize / cells) + y - boxHeight / 2) / height,
          width: boxWidth / width,
          height: boxHeight / height,
          certainty: 1 / (1 + Math.exp(-score)),
        };
      });
    });
    const faces: Face[] = [];
    for (const face of found.sort((one, other) => other.certainty - one.certainty)) {
      if (face.certainty < leastCertainty) break;
      if (faces.every((other) => getOverlap(face, other) < sameFace)) faces.push(face);
    }
    return faces;
  };
}
