import { beforeEach, describe, expect, test } from 'vitest';
import { BindUtil } from '@/engine/base/BindUtil';
import { BarcodeData } from './BarcodeData';
import { CalendarCompData } from './CalendarCompData';
import { CompData } from './CompData';
import { ContentImageData } from './ContentImageData';
import { EdgeMetricDimensions } from './EdgeMetricDimensions';
import { MetricEdge } from './MetricEdge';
import { PresentationModel } from './PresentationModel';
import { SlideData } from './SlideData';

let presentation: PresentationModel;
let photo: ContentImageData;
let barcode: BarcodeData;
let globalBarcode: BarcodeData;

beforeEach(() => {
  presentation = new PresentationModel();
  presentation.slides.push(new SlideData(), new SlideData());
  [photo, barcode, globalBarcode] = [new ContentImageData(), new BarcodeData(), new BarcodeData()];
  presentation.slides.get(1)!.components.push(photo, barcode);
  presentation.globalComponents.push(globalBarcode);
});

test('components are listed slide after slide, the global ones last', () => {
  expect(presentation.getAllComps()).toEqual([photo, barcode, globalBarcode]);
  expect(presentation.getAllComps({ comp: false })).toEqual([globalBarcode]);
  expect(presentation.getAllComps({ global: false, ofType: 'barcode' })).toEqual([barcode]);
  expect(presentation.getAllComps({ ofClass: ContentImageData })).toEqual([photo]);
  const second = presentation.slides.get(1)!;
  expect([second.image(0), second.image(1), second.text(0)]).toEqual([photo, undefined, undefined]);
});

test('a slide is found by its components and background images, not by global components', () => {
  const [first, second] = presentation.slides;
  expect(presentation.getSlideWithComp(photo.id)).toBe(second);
  expect(presentation.getSlideWithComp(first!.background.secondary.id)).toBe(first);
  expect(presentation.getSlideWithComp(globalBarcode.id)).toBeNull();
});

test('the list of an unknown component belongs to no slide', () => {
  presentation.getCompArrayWithComp('unknown').push(new CompData());
  expect(presentation.getAllComps()).toHaveLength(3);
  expect(presentation.getCompArrayWithComp(globalBarcode.id)).toBe(presentation.globalComponents);
  expect(presentation.getCompArrayWithComp(photo.id)).toBe(presentation.slides.get(1)!.components);
});

test('a document that was read selects its first slide, if there is one', () => {
  const read = BindUtil.deserialize<PresentationModel>(JSON.stringify(presentation));
  expect(read.selectedSlideId).toBe(presentation.slides.get(0)!.id);
  expect(read.allCompData.size).toBe(0);
  const empty = BindUtil.deserialize<PresentationModel>(JSON.stringify(new PresentationModel()));
  expect([empty.selectedSlideId, empty.isSlideFirst(''), empty.isSlideLast('')]).toEqual(['', false, false]);
});

test('edges are still found by name after reading', () => {
  photo.edgeDimensions = new EdgeMetricDimensions();
  photo.edgeDimensions.verticalEdges.push(new MetricEdge('height', 5, 'mm'));
  const read = BindUtil.deserialize<ContentImageData>(JSON.stringify(photo));
  expect(read.edgeDimensions!.getEdgeByName('height')?.value).toBe(5);
  expect(read.edgeDimensions!.getEdgeByName('left')).toBeUndefined();
});

test('a barcode for the last page belongs to the last slide, a component of no slide to none', () => {
  const segments = { presentation } as Parameters<CompData['getSlide']>[0];
  expect(globalBarcode.getSlide.bind(globalBarcode, segments)).toThrow('Slide not found');
  globalBarcode.mode = 'lastPageMode';
  expect(globalBarcode.getSlide(segments)).toBe(presentation.slides.get(1));
});

describe('a document with content that this version does not know', () => {
  test('shows unknown components as plain ones and saves them as they came', () => {
    const text = JSON.stringify(presentation).replace('"__type":"ContentImageData"', '"__type":"HologramData"');
    const read = BindUtil.deserialize<PresentationModel>(text);
    const [hologram] = read.slides.get(1)!.components;
    expect(hologram).toBeInstanceOf(CompData);
    expect(hologram!.isEmpty()).toBe(false);
    expect(JSON.stringify(read)).toBe(text);
  });

  test('has the usual crop and text formats where it stored none', () => {
    new CalendarCompData();
    const formats = { nameDaysFormat: null, daysNumbersFormat: null, namesOfDaysFormat: null };
    const { slides } = BindUtil.initDeserializedObject<PresentationModel>({
      __type: 'PresentationModel',
      slides: [
        {
          components: [
            { __type: 'ContentImageData', type: 'contentImage', imageRect: null },
            { __type: 'CalendarCompData', type: 'CalendarCompData', ...formats },
          ],
        },
      ],
    });
    const [slide] = slides;
    expect(slide!.image(0)!.imageRect).toEqual(new ContentImageData().imageRect);
    const { nameDaysFormat, dayNumbersFormat, weekDayNamesFormat } = slide!.calendar(0)!;
    expect([nameDaysFormat, dayNumbersFormat, weekDayNamesFormat].map(({ size }) => size)).toEqual([3, 3, 3]);
  });

  test('opens although parts are missing or of the wrong kind', () => {
    const read = BindUtil.initDeserializedObject<PresentationModel>({
      __type: 'PresentationModel',
      slides: [
        null,
        7,
        { __type: 'SlideData', components: 'none', background: null },
        { background: { primary: null } },
      ],
      globalComponents: { length: 3 },
      additionalFields: { fontAssetData: [null, { displayFontFamily: 'Lora' }], usedPhotos: 4 },
    });
    expect(read.slides.map((slide) => slide.background.getAllBackgroundImages().length)).toEqual([2, 2]);
    expect(read.getAllComps()).toEqual([]);
    expect(read.getSlideWithComp('x')).toBeNull();
    expect(read.additionalFields.fontAssetData.pluck('displayFontFamily')).toEqual(['Lora']);
    expect(read.additionalFields.usedPhotos.length).toBe(0);

    const bare = BindUtil.initDeserializedObject<PresentationModel>({
      __type: 'PresentationModel',
      additionalFields: null,
    });
    expect(bare.additionalFields.usedPhotos.length).toBe(0);
  });
});
