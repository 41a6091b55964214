// Phones draw focus and touches by themselves; the browser's rules stand in globalStyles.web.ts.
export {};
