import { expect, test } from 'vitest';
import { redactPrivateData } from './redactPrivateData';

test('credentials go at any depth and in any spelling, from a copy', () => {
  const request = {
    headers: { Authorization: 'Bearer x', 'session-id': 'x', Accept: 'application/json' },
    data: '{"newsletter":true,"password":"x"}',
    options: [{ config: { authorization: 'x', session: { id: 1, sessionData: 'x' } } }],
    form: { access_token: 'x', refreshToken: 'x', passwordHint: 'cat' },
  };
  const before = structuredClone(request);

  expect(redactPrivateData(request)).toEqual({
    headers: { Accept: 'application/json' },
    data: '{"newsletter":true}',
    options: [{ config: { session: { id: 1 } } }],
    form: { passwordHint: 'cat' },
  });
  expect(request).toEqual(before);
});

test('who the customers are and what their photos show goes; what they bought stays', () => {
  const order = { name: 'Photobook', sumPrice: { value: 30, currency: 'GBP' } };
  const pages = { cachedSlideForThemedPrints: { text: 'For Anna' }, selectedPhotosMap: [{ filename: 'Anna.jpg' }] };
  const photo = { id: '1', width: 4000, analysis: { score: 0.7, classification: [{ label: 'beach', confidence: 1 }] } };
  const cart = {
    orders: [{ ...order, thumbnail: 'https://storage.example/1' }],
    save: JSON.stringify({ pageCount: 1, extraData: { ...pages, sourceOfProject: 'standard' } }),
    user: { id: 1, email: 'a@b.c', firstName: 'Anna', lastName: 'K', birthDate: '01.02.1983', phone: '123' },
    delivery: {
      provider: { name: 'Courier' },
      address: { street: 'Long', houseNumber: '1', postCode: 'N1', city: 'X' },
      deliveryAddress: { doorCode: '1234' },
    },
    invoiceData: { eInvoiceAddress: 'PL12' },
    photos: [{ ...photo, location: { latitude: 1, longitude: 2 }, exif: { GPSLatitude: 1 } }],
  };
  expect(redactPrivateData(cart)).toEqual({
    orders: [order],
    save: '{"pageCount":1,"extraData":{"sourceOfProject":"standard"}}',
    user: { id: 1 },
    delivery: { provider: { name: 'Courier' } },
    photos: [{ id: '1', width: 4000, analysis: { score: 0.7 } }],
  });
});

test('errors, dates and objects that hold themselves become plain values', () => {
  const error = Object.assign(new Error('refused'), { code: 'E1', config: { headers: { Authorization: 'Bearer x' } } });
  const loop: Record<string, unknown> = { error, at: new Date(0) };
  loop['self'] = loop;

  expect(redactPrivateData(loop)).toEqual({
    error: { name: 'Error', message: 'refused', code: 'E1', stack: error.stack },
    at: '1970-01-01T00:00:00.000Z',
    self: '[circular]',
  });
});
