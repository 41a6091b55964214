import { expect, test } from 'vitest';
import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindUtil } from '@/engine/base/BindUtil';
import { ClassRegistry, type DataClass } from '@/engine/base/ClassRegistry';
import { SlideData } from '@/engine/model/document/SlideData';
import { RegisterClasses } from './RegisterClasses';

test('every class that documents name reads back, also under its older name', () => {
  RegisterClasses.register();
  RegisterClasses.register();
  const own = RegisterClasses.classes.map((dataClass) => [ClassRegistry.nameOf(dataClass), dataClass] as const);
  // Nothing else notices a class that went missing. Count each new one here.
  expect(new Map(own).size, 'classes').toBe(94);
  for (const [name, dataClass] of [...own, ...RegisterClasses.classesByName]) {
    const object = BindUtil.initDeserializedObject<AFDataObject>({ __type: name });
    expect(object.constructor).toBe(dataClass);
    expect(object.__type).toBe(name);
  }
});

test('every class and its bases say their names themselves, since release builds rename classes', () => {
  for (const registered of RegisterClasses.classes) {
    for (
      let dataClass = registered;
      dataClass !== AFDataObject;
      dataClass = Object.getPrototypeOf(dataClass) as DataClass
    ) {
      expect([dataClass.name, Object.hasOwn(dataClass, 'className')]).toEqual([dataClass.className, true]);
    }
  }
  expect(new (class Unnamed extends SlideData {})().__type).toBe('Unnamed');
});
