/** Web addresses of the brands' shops, and of the main brand's site for all other countries. */
export const hosts = {
  poland: 'pl.quillmere.example',
  germany: 'de.quillmere.example',
  italy: 'it.quillmere.example',
  france: 'fr.quillmere.example',
  unitedKingdom: 'uk.quillmere.example',
  spain: 'es.quillmere.example',
  czechRepublic: 'cz.quillmere.example',
  international: 'www.quillmere.example',
  dalvenport: 'dalvenport.example',
  ruskwell: 'ruskwell.example',
} as const;
