/** One page of a spread. */
export type PageSide = 'left' | 'right';

/** The page of a spread on which a component lies. "full" is said of slides that are one page. */
export type PagePosition = PageSide | 'full' | 'top' | 'bottom' | 'both';
