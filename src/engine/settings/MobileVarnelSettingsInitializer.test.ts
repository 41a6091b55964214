import { expect, test } from 'vitest';
import { BindUtil } from '@/engine/base/BindUtil';
import { GridCalendarLayoutData } from '@/engine/model/document/GridCalendarLayoutData';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { MobileVarnelSettingsInitializer } from './MobileVarnelSettingsInitializer';
import { SM } from './SM';

test('the tables say what new components are built from and what may be done with them', () => {
  MobileVarnelSettingsInitializer.init();
  const { settings } = SM;
  const transforms = settings.defaultComponentsTransformData;
  expect(settings.getCompDataTypeClass('varnelLabel')).toBe(VarnelLabelData);
  expect(settings.getCompDataTypeClass('calendarWeekData')).toBeNull();
  expect(settings.getCompDataTypeClass('constructor')).toBeNull();
  expect(transforms.get('calendarWeekData')).toBe(transforms.get('CalendarCompData'));
  expect(transforms.has('svgComp')).toBe(false);

  transforms.get('barcode')!.canRotate = true;
  expect(transforms.get('logo')).toMatchObject({ canRotate: false, isAlwaysOnTop: true, canBeRemoved: true });
  expect(transforms.get('varnelLabel')).toMatchObject({ canResizeX: true, canResizeY: false });
});

test('a week planner of a stored calendar knows its layout, whatever was built before it', () => {
  MobileVarnelSettingsInitializer.init();
  const layout = BindUtil.initDeserializedObject({ __type: 'WeekGridCalendarLayoutData', rows: ['Tasks'] });
  expect(layout).toBeInstanceOf(GridCalendarLayoutData);
  expect(layout).toMatchObject({ type: 'weekGridLayout', datesRowHeight: 0.2 });
});
