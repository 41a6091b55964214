/** For a text field whose label stands beside it: its text needs no room for one above. */
export const unlabelled = { top: 0 } as const;
