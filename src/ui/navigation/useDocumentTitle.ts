/** Phones have no window with a title. */
export const useDocumentTitle = (_appName: string, _language: string): void => undefined;
