/** The brands' web sites, whose legal, help and contact pages the app shows. */
export const sites = {
  quillmerePoland: 'https://pl.quillmere.example',
  dalvenport: 'https://dalvenport.example',
  ruskwell: 'https://ruskwell.example',
  unitedKingdom: 'https://uk.quillmere.example',
  international: 'https://www.quillmere.example',
} as const;
