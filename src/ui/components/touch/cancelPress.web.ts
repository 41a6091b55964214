/** A press gives way to the scrolling of whatever is around it, and to no other gesture. */
export const cancelPress = (): void => void document.documentElement.dispatchEvent(new Event('scroll'));
