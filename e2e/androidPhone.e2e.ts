import { test } from 'vitest';
import { orderPhotobook } from './phone/orderPhotobook';

test('a photobook, from the first start to the cart', () => orderPhotobook('android'));
