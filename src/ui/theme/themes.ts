import type { AppTheme } from './AppTheme';
import { DalvenportTheme } from './DalvenportTheme';
import { QuillmereTheme } from './QuillmereTheme';
import { RuskwellTheme } from './RuskwellTheme';

/** By the brand key of the build. */
export const themes = {
  quillmere: QuillmereTheme,
  dalvenport: DalvenportTheme,
  ruskwell: RuskwellTheme,
} satisfies Record<string, AppTheme>;

export type Brand = keyof typeof themes;

/** An unknown key gets the main brand's look. */
export const brandOf = (flavor: string): Brand => (Object.hasOwn(themes, flavor) ? (flavor as Brand) : 'quillmere');
