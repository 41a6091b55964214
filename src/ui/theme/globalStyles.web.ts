/**
 * Rules that no style property reaches:
 * - Keyboard focus shows by the browser's own ring, whose two colours stand out from every ground, and in text fields
 *   by their border. A switch has it on an invisible box of the browser, and shows it around itself.
 * - A face that is bold already isn't thickened once more by the browser.
 * - No word stands alone on the last line of a text.
 * - What a password manager fills in stays hidden from scripts until the page is touched: until then only a rule can
 *   float the placeholder above it, to where `TextInput` moves it. The browser's own tint would fill a part of the box;
 *   the delay keeps it away.
 * - A text field reaches below its box, which the browser would scroll as soon as somebody types.
 * - A carousel brings the item with the focus to the middle by itself, and the browser must not scroll there as well.
 *   Its box can't be cut off like a text field's: the pictures next to it would load only once they are in sight.
 */
const rules = `
* { -webkit-tap-highlight-color: transparent; }
body { font-synthesis: none; -webkit-font-smoothing: antialiased; text-wrap-style: pretty; }
:focus { outline: none; }
:focus-visible, :has(> [role=switch]:focus-visible) { outline: auto 2px; outline-offset: 2px; }
input:focus-visible, textarea:focus-visible { outline: none; }
[data-testid=inputBox] { overflow: clip !important; }
[data-testid=CarouselItems] { contain: layout; }
input:autofill { transition: background-color 1s 100000s; }
:has(> * > input:autofill) > [data-testid=PlaceholderBox] { transform: scale(0.78) translateY(20%) !important; }
`;

const id = 'kit-styles';
if (typeof document !== 'undefined' && !document.getElementById(id)) {
  const style = document.createElement('style');
  style.id = id;
  style.textContent = rules;
  document.head.append(style);
}
