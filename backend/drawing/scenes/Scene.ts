export interface Scene {
  name: string;
  width: number;
  height: number;
  html: string;
  /** Cut-outs keep their ground transparent. */
  isCutout?: boolean;
}

const card = { width: 960, height: 720 };
export const scene = (name: string, ...html: string[]): Scene => ({ name, ...card, html: html.join('') });
export const cutout = (name: string, ...html: string[]): Scene => ({
  name,
  width: 480,
  height: 360,
  html: html.join(''),
  isCutout: true,
});

export const title = (text: string, style: string) =>
  `<div style="position:absolute;${style};font-weight:600;line-height:1.15">${text}</div>`;
