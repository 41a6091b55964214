import { MigrationToolBase } from './MigrationToolBase';
import { slideComponents } from './walk';

type Component = { type: string; text?: string | null };
type Before = { slides: { components: Component[] }[] };

/** First and last code of the characters that the repair covers, in ascending order. */
const covered = [
  [0x80, 0x6ff],
  [0x1f00, 0x206f],
  [0x20a0, 0x20cf],
] as const;

/** Broken sequences, and a few that the table does not hold. */
const brokenSequences = /[\u00c2-\u00db][\u0080-\u00bf]|[\u00e1\u00e2][\u0080-\u00bf]{2}/g;

/** Repairs texts whose UTF-8 bytes were once taken for single characters: "Ã©" was "é". */
export class MigrationTool_50_FixBadASCIIChars extends MigrationToolBase {
  /** From each broken sequence to the code of the character that was meant, in ascending order of the codes. */
  readonly signMap = createSignMap();

  override migrateRawPresentation(presentation: Before): Before {
    for (const component of slideComponents(presentation)) this.fixComponent(component);
    return presentation;
  }

  fixComponent(component: Component): void {
    if (component.type === 'varnelLabel' && typeof component.text === 'string') {
      component.text = this.fixText(component.text);
    }
  }

  /**
   * Each entry of the table works on what the entries before it made, which also mends most texts that were broken
   * twice. A single pass for all entries together would not.
   */
  fixText(text: string): string {
    let fixed = text;
    let sign = this.nextSign(fixed, 0);
    while (sign) {
      fixed = fixed.split(sign.broken).join(String.fromCharCode(sign.code));
      sign = this.nextSign(fixed, sign.code);
    }
    return fixed;
  }

  /** The first entry above the code that has something to repair; those between would change nothing. */
  private nextSign(text: string, above: number): { broken: string; code: number } | null {
    let next: { broken: string; code: number } | null = null;
    for (const broken of text.match(brokenSequences) ?? []) {
      const code = this.signMap.get(broken) ?? 0;
      if (code > above && (!next || code < next.code)) next = { broken, code };
    }
    return next;
  }
}

function createSignMap(): Map<string, number> {
  const signs = new Map<string, number>();
  for (const [first, last] of covered) {
    for (let code = first; code <= last; code++) signs.set(String.fromCharCode(...utf8Bytes(code)), code);
  }
  return signs;
}

function utf8Bytes(code: number): number[] {
  const last = 0x80 | (code & 0x3f);
  if (code < 0x800) return [0xc0 | (code >> 6), last];
  return [0xe0 | (code >> 12), 0x80 | ((code >> 6) & 0x3f), last];
}
