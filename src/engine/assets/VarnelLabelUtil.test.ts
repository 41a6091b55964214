import { beforeEach, expect, test } from 'vitest';
import { AFRect } from '@/engine/base/AFRect';
import { SG } from '@/engine/base/SG';
import { PresentationModel } from '@/engine/model/document/PresentationModel';
import { SlideData } from '@/engine/model/document/SlideData';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { FontAssetData } from '@/engine/model/project/FontAssetData';
import { WorkspacePageData } from '@/engine/model/project/WorkspacePageData';
import { SM } from '@/engine/settings/SM';
import { AssetsManager } from './AssetsManager';
import { AssetsModel } from './AssetsModel';
import { VarnelLabelUtil } from './VarnelLabelUtil';
import { VarnelLabelValuesProvider } from './VarnelLabelValuesProvider';

beforeEach(() => {
  SM.assets = new AssetsModel();
  SG.assets = new AssetsManager(SM.assets);
});

test('a new text takes the default font, or the first there is, and a size that suits the page', () => {
  const page = new WorkspacePageData();
  const settings = () => VarnelLabelValuesProvider.getDefaultVarnelLabelInitialSettings(page);
  expect(settings).toThrow('Content rect is not available');
  page.contentRectMM = new AFRect(0, 0, 210, 297);
  expect(settings()).toMatchObject({ font: 'Open Sans', fontSize: 35, color: 0, height: 1 / 6 });
  SM.assets.font.push(Object.assign(new FontAssetData(), { displayFontFamily: 'Lora' }));
  expect(settings().font).toBe('Lora');
});

test('font families are offered by their character codes', () => {
  const fonts = ['lora', 'Play', 'Lato'].map((displayFontFamily, i) =>
    Object.assign(new FontAssetData(), { id: `f${i}`, displayFontFamily }),
  );
  SM.assets.font.push(...fonts);
  expect(VarnelLabelValuesProvider.getAvailableFonts().values).toEqual(['Lato', 'Play', 'lora']);
  expect(VarnelLabelUtil.isFontSizeImmutable(new VarnelLabelData())).toBe(false);
});

test('a text lies on the edited slide only when that slide holds it', () => {
  const slide = new SlideData();
  const [own, global] = [new VarnelLabelData(), new VarnelLabelData()];
  slide.components.push(own);
  const presentation = new PresentationModel();
  presentation.slides.push(slide);
  presentation.globalComponents.push(global);
  const isOnSlide = (label: VarnelLabelData) =>
    VarnelLabelUtil.checkIfLabelIsLocatedOnCurrentlyEditedSlide(label.id, presentation);
  expect(isOnSlide(own)).toBe(false);
  presentation.selectedSlideId = slide.id;
  expect([isOnSlide(own), isOnSlide(global)]).toEqual([true, false]);
});

test('12 points are 50 pixels at 300 dpi', () => expect(VarnelLabelUtil.fontSizePt2Px(12, 300)).toBe(50));
