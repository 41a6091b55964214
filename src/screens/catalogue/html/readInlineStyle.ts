import type { TextStyle } from 'react-native';

const color = /^(#[\da-f]{3,8}|[a-z]+|rgba?\([\d\s.,%]+\))$/i;
const alignments = ['left', 'right', 'center', 'justify'] as const;

/** The few properties that an element's own `style` may set. Fonts have to be among `fonts`. */
export function readInlineStyle(css: string | undefined, fonts: readonly string[]): TextStyle {
  const style: TextStyle = {};
  for (const declaration of css?.split(';') ?? []) {
    const [name = '', value = ''] = declaration.split(':').map((part) => part.trim());
    switch (name.toLowerCase()) {
      case 'color':
        if (color.test(value)) style.color = value;
        break;
      case 'text-align':
        style.textAlign = alignments.find((alignment) => alignment === value);
        break;
      case 'text-decoration':
        if (value === 'underline' || value === 'line-through') style.textDecorationLine = value;
        break;
      case 'font-family': {
        const families = value.split(',').map((family) => family.trim().replace(/^["']|["']$/g, ''));
        const family = families.find((candidate) => fonts.includes(candidate));
        if (family) style.fontFamily = family;
        break;
      }
      default:
    }
  }
  return style;
}
