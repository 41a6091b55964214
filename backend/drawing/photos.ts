import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';

/** The scenes of landscapes.glsl, each seen from its own place. */
const photos = {
  lake: { scene: 0, seed: 3.7 },
  peaks: { scene: 0, seed: 33.1 },
  dunes: { scene: 1, seed: 2.4 },
  fields: { scene: 2, seed: 5.1 },
  sunset: { scene: 3, seed: 1.2 },
  stars: { scene: 4, seed: 7.9 },
  beach: { scene: 5, seed: 4.2 },
  dawn: { scene: 6, seed: 9.6 },
} as const;
export type PhotoName = keyof typeof photos;
export const photoNames = Object.keys(photos) as PhotoName[];

type Painting = [source: string, scene: number, seed: number, width: number, height: number];

/** Runs in the browser: draws one scene in strips, since a software GPU gives up on long frames. */
function paint([source, scene, seed, width, height]: Painting): string {
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width, height });
  const gl = canvas.getContext('webgl2', { preserveDrawingBuffer: true })!;
  const program = gl.createProgram();
  const vertex = '#version 300 es\nvoid main(){gl_Position=vec4(gl_VertexID==1?3:-1,gl_VertexID==2?3:-1,0,1);}';
  for (const [type, text] of [
    [gl.VERTEX_SHADER, vertex],
    [gl.FRAGMENT_SHADER, source],
  ] as const) {
    const shader = gl.createShader(type)!;
    gl.shaderSource(shader, text);
    gl.compileShader(shader);
    const log = gl.getShaderInfoLog(shader);
    if (log) throw new Error(log);
    gl.attachShader(program, shader);
  }
  gl.linkProgram(program);
  gl.useProgram(program);
  gl.uniform2f(gl.getUniformLocation(program, 'size'), width, height);
  gl.uniform1i(gl.getUniformLocation(program, 'scene'), scene);
  gl.uniform1f(gl.getUniformLocation(program, 'seed'), seed);
  gl.enable(gl.SCISSOR_TEST);
  const strip = 40;
  for (let y = 0; y < height; y += strip) {
    gl.scissor(0, y, width, strip);
    gl.drawArrays(gl.TRIANGLES, 0, 3);
    gl.finish();
    gl.readPixels(0, y, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
  }
  return canvas.toDataURL('image/jpeg', 0.93);
}

export async function drawPhoto(page: Page, name: PhotoName, width: number): Promise<Buffer> {
  const { scene, seed } = photos[name];
  const source = readFileSync(join(__dirname, 'landscapes.glsl'), 'utf8');
  const address = await page.evaluate(paint, [source, scene, seed, width, (width * 3) / 4] as Painting);
  return Buffer.from(address.split(',')[1] ?? '', 'base64');
}
