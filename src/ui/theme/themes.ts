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
