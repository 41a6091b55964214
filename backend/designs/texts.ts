/** What the editor asks before and during the design, in one language. */
interface DesignTexts {
  /** A step that asks for the look and the first month. */
  calendar: string;
  theme: string;
  month: string;
  paper: string;
  size: string;
  orientation: string;
  edges: string;
  /** The values of attributes. */
  values: Record<
    | 'landscape'
    | 'portrait'
    | 'solidColor'
    | 'mirror'
    | 'natural'
    | 'photo_fill_to_print'
    | 'photo_fill_with_frame'
    | 'photo_fit_to_print'
    | 'polaroid'
    | 'smooth'
    | 'cotton'
    | 'recycled',
    string
  >;
}
export type ValueKey = keyof DesignTexts['values'];

const en: DesignTexts = {
  calendar: 'Your calendar',
  theme: 'Choose a look',
  month: 'First month',
  paper: 'Choose the paper',
  size: 'Size',
  orientation: 'Orientation',
  edges: 'Edges',
  values: {
    landscape: 'Landscape',
    portrait: 'Portrait',
    solidColor: 'White edge',
    mirror: 'Mirrored edge',
    natural: 'Photo round the edge',
    photo_fill_to_print: 'Without a border',
    photo_fill_with_frame: 'White border',
    photo_fit_to_print: 'Whole photo',
    polaroid: 'Retro',
    smooth: 'Smooth',
    cotton: 'Cotton',
    recycled: 'Recycled',
  },
};
const de: DesignTexts = {
  calendar: 'Dein Kalender',
  theme: 'Stil wählen',
  month: 'Erster Monat',
  paper: 'Papier wählen',
  size: 'Größe',
  orientation: 'Ausrichtung',
  edges: 'Kanten',
  values: {
    landscape: 'Querformat',
    portrait: 'Hochformat',
    solidColor: 'Weiße Kante',
    mirror: 'Gespiegelte Kante',
    natural: 'Foto um die Kante',
    photo_fill_to_print: 'Randlos',
    photo_fill_with_frame: 'Weißer Rand',
    photo_fit_to_print: 'Ganzes Foto',
    polaroid: 'Retro',
    smooth: 'Glatt',
    cotton: 'Baumwolle',
    recycled: 'Recycelt',
  },
};
const it: DesignTexts = {
  calendar: 'Il tuo calendario',
  theme: 'Scegli uno stile',
  month: 'Primo mese',
  paper: 'Scegli la carta',
  size: 'Formato',
  orientation: 'Orientamento',
  edges: 'Bordi',
  values: {
    landscape: 'Orizzontale',
    portrait: 'Verticale',
    solidColor: 'Bordo bianco',
    mirror: 'Bordo a specchio',
    natural: 'Foto fino al bordo',
    photo_fill_to_print: 'Senza bordo',
    photo_fill_with_frame: 'Bordo bianco',
    photo_fit_to_print: 'Foto intera',
    polaroid: 'Retrò',
    smooth: 'Liscia',
    cotton: 'Cotone',
    recycled: 'Riciclata',
  },
};
const fr: DesignTexts = {
  calendar: 'Votre calendrier',
  theme: 'Choisissez un style',
  month: 'Premier mois',
  paper: 'Choisissez le papier',
  size: 'Taille',
  orientation: 'Orientation',
  edges: 'Bords',
  values: {
    landscape: 'Paysage',
    portrait: 'Portrait',
    solidColor: 'Bord blanc',
    mirror: 'Bord en miroir',
    natural: 'Photo sur les bords',
    photo_fill_to_print: 'Sans bord',
    photo_fill_with_frame: 'Bord blanc',
    photo_fit_to_print: 'Photo entière',
    polaroid: 'Rétro',
    smooth: 'Lisse',
    cotton: 'Coton',
    recycled: 'Recyclé',
  },
};
const es: DesignTexts = {
  calendar: 'Tu calendario',
  theme: 'Elige un estilo',
  month: 'Primer mes',
  paper: 'Elige el papel',
  size: 'Tamaño',
  orientation: 'Orientación',
  edges: 'Bordes',
  values: {
    landscape: 'Horizontal',
    portrait: 'Vertical',
    solidColor: 'Borde blanco',
    mirror: 'Borde reflejado',
    natural: 'Foto hasta el borde',
    photo_fill_to_print: 'Sin borde',
    photo_fill_with_frame: 'Borde blanco',
    photo_fit_to_print: 'Foto completa',
    polaroid: 'Retro',
    smooth: 'Liso',
    cotton: 'Algodón',
    recycled: 'Reciclado',
  },
};
const pl: DesignTexts = {
  calendar: 'Twój kalendarz',
  theme: 'Wybierz motyw',
  month: 'Pierwszy miesiąc',
  paper: 'Wybierz papier',
  size: 'Rozmiar',
  orientation: 'Orientacja',
  edges: 'Krawędzie',
  values: {
    landscape: 'Pozioma',
    portrait: 'Pionowa',
    solidColor: 'Białe boki',
    mirror: 'Lustrzane odbicie',
    natural: 'Zdjęcie na bokach',
    photo_fill_to_print: 'Bez ramki',
    photo_fill_with_frame: 'Biała ramka',
    photo_fit_to_print: 'Całe zdjęcie',
    polaroid: 'Retro',
    smooth: 'Gładki',
    cotton: 'Bawełniany',
    recycled: 'Z recyklingu',
  },
};
const cs: DesignTexts = {
  calendar: 'Váš kalendář',
  theme: 'Vyberte vzhled',
  month: 'První měsíc',
  paper: 'Vyberte papír',
  size: 'Velikost',
  orientation: 'Orientace',
  edges: 'Okraje',
  values: {
    landscape: 'Na šířku',
    portrait: 'Na výšku',
    solidColor: 'Bílé boky',
    mirror: 'Zrcadlený okraj',
    natural: 'Fotka i na bocích',
    photo_fill_to_print: 'Bez okraje',
    photo_fill_with_frame: 'Bílý okraj',
    photo_fit_to_print: 'Celá fotka',
    polaroid: 'Retro',
    smooth: 'Hladký',
    cotton: 'Bavlněný',
    recycled: 'Recyklovaný',
  },
};

const all: Record<string, DesignTexts> = { en, de, it, fr, es, pl, cs };
export const designTexts = (language: string): DesignTexts => all[language] ?? en;
