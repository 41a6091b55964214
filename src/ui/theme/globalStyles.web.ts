/**
 * Rules that no style property reaches: keyboard focus has one look everywhere, text fields show theirs by their
 * border, and a face that is bold already isn't thickened once more by the browser.
 */
const rules = `
* { -webkit-tap-highlight-color: transparent; }
body { font-synthesis: none; -webkit-font-smoothing: antialiased; }
:focus { outline: none; }
:focus-visible { outline: 2px solid #138AAE; outline-offset: 2px; }
input:focus-visible, textarea:focus-visible { outline: none; }
`;

const id = 'kit-styles';
if (typeof document !== 'undefined' && !document.getElementById(id)) {
  const style = document.createElement('style');
  style.id = id;
  style.textContent = rules;
  document.head.append(style);
}
