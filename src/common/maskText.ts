const slots: Readonly<Record<string, RegExp>> = { '9': /\d/, A: /[a-z]/i, S: /[a-z\d]/i };

/**
 * What was typed, in the form of the mask: "9" takes a digit, "A" a letter, "S" either, and all else is put between
 * them, as in "99-999". Characters that fit nowhere are left out.
 */
export function maskText(mask: string, text: string): string {
  let masked = '';
  for (const character of text) {
    let index = masked.length;
    while (index < mask.length && !slots[mask[index]!]) index += 1;
    if (index === mask.length) break;
    // A hyphen comes with the digit after it; it could not be deleted otherwise.
    if (slots[mask[index]!]!.test(character)) masked += mask.slice(masked.length, index) + character;
  }
  return masked;
}
