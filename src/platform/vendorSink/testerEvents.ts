/** Phones have no way yet to play a vendor's event by hand. */
export const onTesterEvent =
  <Detail>(_name: string, _listener: (detail: Detail) => void): (() => void) =>
  () => {};
