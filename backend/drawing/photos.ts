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

/** Sun turned, sun lifted, clouds, warmth: see landscapes.glsl. */
export type Light = readonly [number, number, number, number];
type Painting = [
  source: string,
  scene: number,
  seed: number,
  width: number,
  height: number,
  light: Light,
  type: string,
];

/** Runs in the browser: draws one scene in strips, since a software GPU gives up on long frames. */
function paint([source, scene, seed, width, height, light, type]: Painting): string {
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width, height });
  const gl = canvas.getContext('webgl2', { preserveDrawingBuffer: true })!;
  gl.getExtension('EXT_color_buffer_float');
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
  gl.uniform1i(gl.getUniformLocation(program, 'scene'), scene);
  gl.uniform1f(gl.getUniformLocation(program, 'seed'), seed);
  gl.uniform4f(gl.getUniformLocation(program, 'light'), ...light);
  gl.enable(gl.SCISSOR_TEST);

  // Most of the time goes into rays that fly free: eight by eight of them share their beginning.
  const [coarseWidth, coarseHeight] = [Math.ceil(width / 8), Math.ceil(height / 8)];
  const texture = gl.createTexture();
  gl.bindTexture(gl.TEXTURE_2D, texture);
  gl.texStorage2D(gl.TEXTURE_2D, 1, gl.RGBA32F, coarseWidth, coarseHeight);
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.NEAREST);
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MAG_FILTER, gl.NEAREST);
  const target = gl.createFramebuffer();
  gl.bindFramebuffer(gl.FRAMEBUFFER, target);
  gl.framebufferTexture2D(gl.FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, texture, 0);
  for (const isCoarse of [true, false]) {
    const [w, h] = isCoarse ? [coarseWidth, coarseHeight] : [width, height];
    // Nothing may read the texture that is drawn into.
    gl.bindTexture(gl.TEXTURE_2D, isCoarse ? null : texture);
    gl.bindFramebuffer(gl.FRAMEBUFFER, isCoarse ? target : null);
    gl.viewport(0, 0, w, h);
    gl.uniform2f(gl.getUniformLocation(program, 'size'), w, h);
    gl.uniform1i(gl.getUniformLocation(program, 'isCoarse'), Number(isCoarse));
    gl.uniform1i(gl.getUniformLocation(program, 'hasCoarse'), Number(!isCoarse));
    const strip = 40;
    for (let y = 0; y < h; y += strip) {
      gl.scissor(0, y, w, strip);
      gl.drawArrays(gl.TRIANGLES, 0, 3);
      gl.finish();
      if (isCoarse) gl.readPixels(0, y, 1, 1, gl.RGBA, gl.FLOAT, new Float32Array(4));
      else gl.readPixels(0, y, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
    }
  }
  return canvas.toDataURL(type, type === 'image/webp' ? 0.75 : 0.93);
}

/** One scene seen from the place that `seed` chooses, four wide and three high. */
export async function drawLandscape(
  page: Page,
  scene: number,
  seed: number,
  width: number,
  light: Light = [0, 0, 0, 0],
  type = 'image/jpeg',
): Promise<Buffer> {
  const source = readFileSync(join(__dirname, 'landscapes.glsl'), 'utf8');
  const address = await page.evaluate(paint, [source, scene, seed, width, (width * 3) / 4, light, type] as Painting);
  return Buffer.from(address.split(',')[1] ?? '', 'base64');
}

export function drawPhoto(page: Page, name: PhotoName, width: number): Promise<Buffer> {
  const { scene, seed } = photos[name];
  return drawLandscape(page, scene, seed, width);
}
