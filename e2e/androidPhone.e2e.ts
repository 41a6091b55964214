import { test } from 'vitest';
import { orderPhotobook } from './phone/orderPhotobook';

test('a photobook, from the first start until its photos are sent', () => orderPhotobook('android'));
