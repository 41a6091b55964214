import { createContext, use, type ReactNode } from 'react';
import type { Brand } from '@/common/Brand';
import type { AppTheme } from './AppTheme';
import './globalStyles';
import { themes } from './themes';

const BrandContext = createContext<Brand>('quillmere');

/** The brand is fixed for the life of a build; only the development gallery shows several side by side. */
export const ThemeProvider = ({ brand, children }: { brand: Brand; children: ReactNode }) => (
  <BrandContext value={brand}>{children}</BrandContext>
);

export const useTheme = (): AppTheme => themes[use(BrandContext)];

/** For the brand's own artwork; everything else comes from the theme. */
export const useBrand = (): Brand => use(BrandContext);
