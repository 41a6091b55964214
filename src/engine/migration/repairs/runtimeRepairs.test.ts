import { expect, test, vi } from 'vitest';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { CalendarMonthLabelData } from '@/engine/model/document/CalendarMonthLabelData';
import { ClipartData } from '@/engine/model/document/ClipartData';
import type { CompData } from '@/engine/model/document/CompData';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { PresentationModel } from '@/engine/model/document/PresentationModel';
import { SlideData } from '@/engine/model/document/SlideData';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { YolMigrationRuntimeFixer_FixDuplicatedSlides } from './YolMigrationRuntimeFixer_FixDuplicatedSlides';
import { YolMigrationRuntimeFixer_RemoveComponentsWithInvalidSize } from './YolMigrationRuntimeFixer_RemoveComponentsWithInvalidSize';

function sized<Component extends CompData>(component: Component, id: string, width: unknown, height: unknown) {
  return Object.assign(component, { id, width, height });
}

test('cliparts and texts without a size leave their slide and the index, also side by side', () => {
  const presentation = new PresentationModel();
  const slide = new SlideData();
  slide.components.push(
    sized(new ClipartData(), 'flat', 0.3, 0),
    sized(new ClipartData(), 'negative', -0.1, 0.2),
    sized(new VarnelLabelData(), 'no width', undefined, 0.2),
    sized(new VarnelLabelData(), 'a text as width', '0.3', 0.2),
    sized(new VarnelLabelData(), 'sound', 0.3, 0.2),
    sized(new ContentImageData(), 'photo slot', 0, 0.2),
    sized(new CalendarMonthLabelData(), 'calendar label', 0.2, 0),
  );
  presentation.slides.push(slide);
  presentation.globalComponents.push(sized(new VarnelLabelData(), 'global', 0, 0));
  for (const component of slide.components) presentation.allCompData.set(component.id, component);

  new YolMigrationRuntimeFixer_RemoveComponentsWithInvalidSize().fixPresentation(presentation);

  const kept = ['sound', 'photo slot', 'calendar label'];
  expect(slide.components.pluck('id')).toEqual(kept);
  expect([...presentation.allCompData.keys()]).toEqual(kept);
  expect(presentation.globalComponents.pluck('id')).toEqual(['global']);
});

test('later slides with the id of another get their own, told in one message', () => {
  const handleEvent = vi.spyOn(YolEditorEventLogger, 'handleEvent');
  const presentation = new PresentationModel();
  for (const id of ['A', 'B', 'A', 'A']) presentation.slides.push(Object.assign(new SlideData(), { id }));
  presentation.selectedSlideId = 'A';
  const fixer = new YolMigrationRuntimeFixer_FixDuplicatedSlides();

  fixer.fixPresentation(presentation);
  fixer.fixPresentation(presentation);

  const [first, second, third, fourth] = presentation.slides.pluck('id');
  expect([first, second, new Set([first, second, third, fourth]).size]).toEqual(['A', 'B', 4]);
  expect(presentation.selectedSlideId).toBe('A');
  const line = (index: number, id: string | undefined) =>
    `changed id of duplicated slide, slideIdx: ${index}, id (from -> to): \n\t\t\t\t\t\tA -> ${id}`;
  expect(handleEvent.mock.calls.map(([{ event }]) => event)).toEqual([`${line(2, third)}\n${line(3, fourth)}`]);
});
