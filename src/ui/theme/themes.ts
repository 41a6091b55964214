import type { Brand } from '@/common/Brand';
import type { AppTheme } from './AppTheme';
import { DalvenportTheme } from './DalvenportTheme';
import { QuillmereTheme } from './QuillmereTheme';
import { RuskwellTheme } from './RuskwellTheme';

export const themes: Record<Brand, AppTheme> = {
  quillmere: QuillmereTheme,
  dalvenport: DalvenportTheme,
  ruskwell: RuskwellTheme,
};

/** An unknown key gets the main brand's look. */
export const brandOf = (flavor: string): Brand => (Object.hasOwn(themes, flavor) ? (flavor as Brand) : 'quillmere');
