// The package names files for bundlers that it does not hold, so its only file is imported by its path.
declare module 'piexif-ts/dist/piexif.js' {
  export * from 'piexif-ts';
}
