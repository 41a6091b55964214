/** A press gives way to the scrolling of whatever is around it, and to no other gesture. */
export function cancelPress(): void {
  document.documentElement.dispatchEvent(new Event('scroll'));
  ignoreClick();
}

/** A mouse button that is let go over what it was pressed on clicks it, however far the mouse went in between. */
function ignoreClick(): void {
  const controller = new AbortController();
  const options = { capture: true, signal: controller.signal };
  const stop = () => controller.abort();
  const ignore = (event: Event) => {
    event.stopPropagation();
    event.preventDefault();
  };
  window.addEventListener('click', ignore, options);
  // The click comes right after the release, or not at all.
  window.addEventListener('pointerup', () => setTimeout(stop), options);
  window.addEventListener('pointercancel', stop, options);
  window.addEventListener('pointerdown', stop, options);
}
