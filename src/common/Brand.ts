/** The editions of the app, by the build setting `FLAVOR`. */
export type Brand = 'quillmere' | 'dalvenport' | 'ruskwell';
