/**
 * What had the focus may have gone, such as a screen that lay over this one. Then the Tab key would go on from that
 * place, at the page's very end, and lead out of it: it begins at the top instead.
 */
export function startAtTop(): void {
  const { activeElement, body } = document;
  if (activeElement !== body) return;
  // Browsers remember the last place that had the focus.
  body.tabIndex = -1;
  body.focus({ preventScroll: true });
  body.blur();
  body.removeAttribute('tabindex');
}
