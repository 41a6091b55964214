import { designPictures } from './designPictures';
import { editorPictures } from './editorPictures';
import { formatPictures } from './formatPictures';
import { productPictures } from './productPictures';
import type { Scene } from './Scene';
import { shopFront } from './shopFront';
import { smallPictures } from './smallPictures';

export const scenes: Scene[] = [
  ...productPictures,
  ...formatPictures,
  ...smallPictures,
  ...shopFront,
  ...editorPictures,
  ...designPictures,
];
