import { expect, test } from 'vitest';
import type { AFDataObject } from '@/engine/base/AFDataObject';
import { BindUtil } from '@/engine/base/BindUtil';
import { ClassRegistry } from '@/engine/base/ClassRegistry';
import { RegisterClasses } from './RegisterClasses';

test('every class that documents name reads back, also under its older name', () => {
  RegisterClasses.register();
  RegisterClasses.register();
  const own = RegisterClasses.classes.map((dataClass) => [ClassRegistry.nameOf(dataClass), dataClass] as const);
  expect(new Map(own).size).toBe(94);
  for (const [name, dataClass] of [...own, ...RegisterClasses.classesByName]) {
    const object = BindUtil.initDeserializedObject<AFDataObject>({ __type: name });
    expect(object.constructor).toBe(dataClass);
    expect(object.__type).toBe(name);
  }
});
