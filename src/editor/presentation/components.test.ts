/*
 * Checks the models of slide components against their stored documents: what they read, what they
 * let the customer change, and what toServerJSON writes back. Most tests fill a data object, build
 * the model around it and compare the two afterwards. The model keeps a reference to its document
 * and writes into that same object, so many expectations look at the document itself.
 */
import { expect, test } from 'vitest';
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import { BarcodeMode } from '@/engine/constants/BarcodeMode';
import { SlideCompState } from '@/engine/constants/SlideCompState';
import { BackgroundData } from '@/engine/model/document/BackgroundData';
import { BarcodeData } from '@/engine/model/document/BarcodeData';
import { CalendarCompData } from '@/engine/model/document/CalendarCompData';
import { CalendarMonthLabelData } from '@/engine/model/document/CalendarMonthLabelData';
import { ClipartData } from '@/engine/model/document/ClipartData';
import { EllipseData } from '@/engine/model/document/EllipseData';
import { LogoData } from '@/engine/model/document/LogoData';
import { UserCelebrationData } from '@/engine/model/document/UserCelebrationData';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { RegisterClasses } from '@/engine/registration/RegisterClasses';
import { MobileVarnelSettingsInitializer } from '@/engine/settings/MobileVarnelSettingsInitializer';
import { SM } from '@/engine/settings/SM';
import { Barcode } from './Barcode';
import { Calendar } from './Calendar';
import { CalendarEvent } from './CalendarEvent';
import { Clipart } from './Clipart';
import { Ellipse } from './Ellipse';
import { Logo } from './Logo';
import { SlideBackground } from './SlideBackground';
import { Text } from './Text';

/**
 * Without a workspace the text takes its page position as on a joined spread.
 */
const createText = (fields: Partial<VarnelLabelData> = {}) =>
  new Text(null, Object.assign(new VarnelLabelData(), fields));
const frame = { id: 'c', x: 0.1, y: 0.2, width: 0.3, height: 0.4, rotation: 5 };

test('components that nobody edits are written back as they were', () => {
  const documents = [
    [new BarcodeData(), Barcode],
    [new LogoData(), Logo],
    [new ClipartData(), Clipart],
    [new EllipseData(), Ellipse],
    [new CalendarCompData(), Calendar],
  ] as const;
  // One loop serves all five classes, so the mode is also set on documents that aren't barcodes.
  // It must survive there like any other field that the model doesn't use.
  for (const [document, Model] of documents) {
    Object.assign(document, frame, { opacity: 0.5, mode: BarcodeMode.LAST_PAGE_MODE });
    // Taken before the constructor runs, so a change made by either the constructor or
    // toServerJSON would show.
    const before = JSON.stringify(document);
    // The cast gives the five constructors one signature; those that accept a workspace page get
    // none here.
    const component = new (Model as unknown as new (json: object) => Barcode)(document);
    expect(component).toMatchObject(frame);
    expect(component.toServerJSON()).toBe(document);
    expect(JSON.stringify(document)).toBe(before);
  }
  expect(new Ellipse(new EllipseData())).toMatchObject({ fillColor: '#7CC57C', borderColor: '#000000' });
});

// Otherwise stored ones lack the defaults of fields that were left out, and layouts add none.
test('the engine reads and makes every kind that is drawn', () => {
  // The settings must be filled before SM.settings is asked for a data class below.
  MobileVarnelSettingsInitializer.init();
  for (const kind of Object.values(SlideComponentType)) {
    if (kind === SlideComponentType.COMP) continue;
    const dataClass = SM.settings.getCompDataTypeClass(kind);
    // A kind without a data class gives undefined here, and the message names the kind and the
    // place where it has to be registered.
    expect(dataClass && new dataClass().type, `${kind} in MobileVarnelSettingsInitializer`).toBe(kind);
    expect(RegisterClasses.classes, `${kind} in RegisterClasses`).toContain(dataClass);
  }
});

test.each([
  ['normal', true, 'normal'],
  ['prompt', true, 'normal'],
  ['locked', false, 'locked'],
] as const)('a text in the state %s', (state, isEditable, written) => {
  // Writing derives the state from isEditable alone, so 'prompt' is not kept but comes back as
  // 'normal'.
  const text = createText({ state });
  expect(text.isEditable).toBe(isEditable);
  expect(text.toServerJSON().state).toBe(written);
});

test('what comes into an emptied text counts as written, also where the design had the same words', () => {
  const text = createText({ text: 'Summer', readyMadeText: 'Summer' });
  expect(text.toServerJSON().readyMadeText).toBe('Summer');
  // Emptying clears readyMadeText in the document. Typing the same word again doesn't restore it,
  // which is how the two origins of "Summer" are told apart.
  text.applyText('');
  text.applyText('Summer');
  expect(text.toServerJSON()).toMatchObject({ text: 'Summer', readyMadeText: '' });
});

test('null in place of the words of a text or a barcode is an empty text', () => {
  // The data type forbids null, yet stored documents can hold it, hence the cast.
  const words = { text: null } as unknown as { text: string };
  expect([createText(words).value, new Barcode(Object.assign(new BarcodeData(), words)).text]).toEqual(['', '']);
});

test('a typed text is written back, with its limit only where there is one', () => {
  // The colour makes a round trip: 0x7cc57c is held as "#7CC57C" and turned back into the same
  // number on writing.
  const text = createText({ maxCharacters: 30, color: 0x7cc57c });
  text.applyText('Summer');
  expect(text.toServerJSON()).toMatchObject({ text: 'Summer', maxCharacters: 30, color: 0x7cc57c });
  // Only a limit above 0 counts, so -1 becomes undefined.
  expect([createText({ maxCharacters: -1 }).maxLength, text.maxLength]).toEqual([undefined, 30]);
});

// The dots count towards the length: a limit of 10 keeps 7 characters and adds 3. A limit of 3 has
// no room for anything but dots, so the text comes back whole, though it is longer than that.
test.each([
  ['12345678901234567890123', 10, '1234567...'],
  ['12345', 4, '1...'],
  ['12345', 3, '12345'],
  ['12345', 5, '12345'],
])('%s cut to %i', (text, length, expected) => {
  expect(createText().trimText(text, length)).toBe(expected);
});

// The family, the keycap and the flag each consist of several code points and must go as a whole,
// which leaves just the two spaces between them. A plain digit or "#" can begin a keycap sequence
// but stays when it stands alone.
test.each([
  ['Hi 😀!', 'Hi !'],
  ['👩‍👩‍👧 1️⃣ 🇵🇱', '  '],
  ['5 # ł – 1', '5 # ł – 1'],
])('%s without emoji', (text, expected) => {
  expect(createText().removeAllEmoji(text).textWithoutEmoji).toBe(expected);
});

test('each slide shows a month of its own, and the common label stays as it is', () => {
  const document = Object.assign(new CalendarMonthLabelData(), {
    text: 'month',
    offset: 1,
    state: SlideCompState.NORMAL,
  });
  // The state is NORMAL, yet the label ends up not editable, because a calendar type rules that
  // out whatever the state.
  const label = new Text(null, document);
  const january = label.uiMirroring();
  // The mirror shares the document with the label but has its own observable text. A text that
  // isn't empty reaches the document only through toServerJSON, which is not called on the mirror.
  january.applyText('January');
  expect([label.value, document.text, january.value]).toEqual(['month', 'month', 'January']);
  expect(january).toMatchObject({
    type: 'varnelLabel',
    textSubType: 'calendarMonthText',
    isEditable: false,
    hideOnFirstPage: true,
    offset: 1,
  });
});

test('a background shows the halves that have a colour, black too', () => {
  const document = new BackgroundData();
  // 0 is black and must not be taken for a missing colour. The primary half is left without one
  // and so is not shown.
  document.secondary.backgroundColor = 0;
  const background = new SlideBackground({} as never, null, document);
  expect([background.primary, background.secondary?.backgroundColor]).toEqual([null, '#000000']);
  const { primary } = document;
  // The half that isn't shown still stays in the document as the same object.
  expect(background.toServerJSON().primary).toBe(primary);
});

test('an event keeps what the customer cannot change', () => {
  const document = Object.assign(new UserCelebrationData(), { year: 2027, month: 2, day: 3, repeat: false });
  const event = new CalendarEvent(document, true);
  // Months count from 1 in the document but from 0 in Date, so month 2 is February, given as 1.
  expect(event.date).toEqual(new Date(2027, 1, 3));
  event.update({ text: 'Anna', year: 2027, month: 3, day: 4, decoratorColor: '#ff0000', type: 'birthday' });
  expect(event.toServerJSON()).toBe(document);
  // The update carries no repeat, so the stored value has to remain.
  expect(document).toMatchObject({ text: 'Anna', month: 3, type: 'birthday', repeat: false });
});
