import { beforeAll, expect, test } from 'vitest';
import { installTexts } from '@/i18n/t';
import { PhotoLimitationsUtil } from './PhotoLimitationsUtil';
import { PhotoUtil } from './PhotoUtil';

beforeAll(() => installTexts('en', 'quillmere'));

const photo = { width: 4000, height: 3000, size: 3_000_000, filename: 'IMG.JPG' };

test.each([
  ['an ordinary photo', {}, []],
  ['exactly at the limits', { width: 16_500, height: 3939, size: 65_000_000 }, []],
  [
    'too long both ways: height first, then width, then area',
    { width: 17_000, height: 16_600.5 },
    [
      ['too_long_height', 16_600.5, 16_500],
      ['too_long_width', 17_000, 16_500],
      ['too_large_area', 282, 65],
    ],
  ],
  ['a file of 70.9 MB', { size: 70_900_000 }, [['too_large_size', 70, 65]]],
  ['a file of unknown size', { size: undefined }, []],
  ["a phone's own format", { filename: 'IMG_1.HEIC' }, []],
  ['a film', { filename: 'IMG.1.mov' }, [['unhandled_extension', 'mov']]],
  ['a damaged file, whatever else it says', { isDamaged: true, width: 17_000 }, [['damaged', 'IMG.JPG']]],
  ['no extension', { filename: 'photo' }, [['unhandled_extension', 'Unknown']]],
])('%s', (_title, changes, problems) => {
  const limits = PhotoLimitationsUtil.defaultPhotoLimitations;
  const changed = { ...photo, ...changes };
  expect(PhotoLimitationsUtil.getPhotoProblems(limits, changed)).toEqual(problems);
  expect(PhotoLimitationsUtil.isPhotoSelectable(limits, changed)).toBe(problems.length === 0);
});

test('the person reads each problem on a line of its own', () => {
  const problems = PhotoLimitationsUtil.getPhotoProblems(
    { photoMaxSizeMpix: 10.5, photoMaxSizeMB: 2.5, photoLongEdgeMax: 16_500 },
    { ...photo, filename: 'scan.gif' },
  );
  expect(PhotoUtil.getPhotoProblemMessage(problems)).toBe(
    [
      "Photo's size (12Mpix) is greater than max value (10Mpix)",
      "Photo's weight (3MB) is greater than max value (2.5MB)",
      'gif photos are not supported',
    ].join('\n'),
  );
});
