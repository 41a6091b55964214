import { editorPictures } from './editorPictures';
import { cutouts, productPictures } from './productPictures';
import type { Scene } from './Scene';
import { shopFront } from './shopFront';
import { smallPictures } from './smallPictures';

export const scenes: Scene[] = [...productPictures, ...cutouts, ...smallPictures, ...shopFront, ...editorPictures];
