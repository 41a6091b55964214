import type { ShopTexts } from './types';

export const de: ShopTexts = {
  categories: {
    photobook: { name: 'Fotobücher', about: 'Deine besten Geschichten, gedruckt und gebunden für Generationen.' },
    tabBook: { name: 'Schnelle Bücher', about: 'Ein kleines Buch, fertig, bevor der Kaffee kalt wird.' },
    accordion: { name: 'Leporellos', about: 'Entfaltet einen ganzen Urlaub und passt in die Tasche.' },
    calendar: { name: 'Kalender', about: 'Zwölf gute Gründe, zur Wand zu schauen.' },
    prints: { name: 'Abzüge', about: 'Die Fotos vom Handy, endlich in der Hand.' },
    canvas: { name: 'Wandbilder', about: 'Große Bilder für die Räume, in denen du lebst.' },
    cards: { name: 'Fotokarten', about: 'Kleine Abzüge mit Platz für ein paar Worte.' },
    gifts: { name: 'Geschenke', about: 'Dinge, die jeden Tag gebraucht werden.' },
  },
  products: {
    classic: {
      name: 'Fotobuch Klassik',
      short: 'Hardcover und Seiten, die flach liegen. Bis zu 60 Seiten.',
      about:
        '<p>Ein <b>Hardcover</b> mit deinem Foto und Seiten, die <b>ganz flach liegen</b>: Ein Panorama läuft ohne Lücke über die Mitte.</p><p>Du wählst die Fotos, wir schlagen das Layout vor.</p>',
    },
    linen: {
      name: 'Fotobuch Leinen',
      short: 'Außen Naturleinen, innen seidenmattes Papier.',
      about:
        '<p>Gewebtes <b>Naturleinen</b>, ein kleines Fenster für ein Foto und schweres, seidenmattes Papier. Für Hochzeiten, erste Jahre und alles, was es nur einmal gibt.</p>',
    },
    quick: {
      name: 'Schnelles Buch',
      short: 'Seite für Seite gestaltet, in Minuten fertig.',
      about: '<p>Eine Seite, ein Foto, ein Fingertipp. Der <b>schnellste Weg</b> vom Handy zum echten Buch.</p>',
    },
    accordion: {
      name: 'Leporello',
      short: 'Ein langer Streifen Erinnerung, gefaltet 10 × 10 cm.',
      about:
        '<p>Aufziehen, und die ganze Reise steht auf dem Tisch. <b>Zwei feste Deckel</b>, dazwischen ein Streifen aus starkem Karton.</p>',
    },
    wallCalendar: {
      name: 'Wandkalender',
      short: 'Dreizehn Blätter, jeder Monat kann der erste sein.',
      about:
        '<p>Ein großes Foto für <b>jeden Monat</b> und ein klares Raster mit den Feiertagen. Beginne mit einem Monat deiner Wahl.</p>',
    },
    deskCalendar: {
      name: 'Tischkalender',
      short: 'Steht von allein, gleich neben dem Kaffee.',
      about: '<p>Ein stabiler Fuß, eine Metallspirale und <b>zwölf neue Aussichten</b> für deinen Schreibtisch.</p>',
    },
    prints: {
      name: 'Fotoabzüge',
      short: 'Auf echtem Fotopapier. Je mehr, desto günstiger.',
      about:
        '<p>Entwickelt auf <b>echtem Fotopapier</b>, mit Farben für Jahrzehnte. Nimm so viele Fotos, wie du magst: Der Preis pro Abzug sinkt mit der Zahl.</p>',
    },
    canvas: {
      name: 'Fotoleinwand',
      short: 'Baumwollgewebe auf Holzrahmen, fertig zum Aufhängen.',
      about:
        '<p>Dein Foto auf dicker <b>Baumwollleinwand</b>, von Hand auf einen Kiefernrahmen gespannt. Der Aufhänger ist schon dran.</p>',
    },
    poster: {
      name: 'Poster',
      short: 'Schweres mattes Papier ohne Spiegelungen.',
      about:
        '<p>Tiefes Schwarz und <b>keine Spiegelungen</b> auf schwerem mattem Papier. Kommt gerollt in einer festen Hülse.</p>',
    },
    yearbook: {
      name: 'Jahrbuch',
      short: 'Ein ganzes Jahr in einem Band, 40 bis 100 Seiten.',
      about:
        '<p>Zwölf Monate nebeneinander: <b>60 Seiten</b> für den Anfang und bis zu 100, wenn viel los war. Der Buchrücken wächst mit.</p>',
    },
    planner: {
      name: 'Küchenplaner',
      short: 'Eine Zeile für jeden Tag des Jahres.',
      about:
        '<p>Lang und schmal, damit er neben den Kühlschrank passt: <b>eine Zeile für jeden Tag</b>, mit Namenstagen und Platz für den Zahnarzt.</p>',
    },
    yearSheet: {
      name: 'Jahresposter',
      short: 'Zwölf Monate auf einem großen Bogen.',
      about: '<p>Ein Foto und darunter <b>das ganze Jahr</b>. Häng es dorthin, wo alle vorbeikommen.</p>',
    },
    retro: {
      name: 'Retro-Abzüge',
      short: 'Mit breitem weißem Rand zum Beschriften.',
      about:
        '<p>Abzüge wie aus der <b>Sofortbildkamera</b>, nur mit den Fotos, die gelungen sind. Ab zehn Stück, in drei Größen.</p>',
    },
    card: {
      name: 'Fotokarten',
      short: 'Dein Foto und darunter, was du sagen willst.',
      about:
        '<p>Danke, Grüße oder nur ein Name: <b>ein Foto mit einer Zeile Text</b>, in drei Designs und zwei Größen.</p>',
    },
    mug: {
      name: 'Fototasse',
      short: 'Zwei Fotos und ein paar Worte, spülmaschinenfest.',
      about:
        '<p>Guten Morgen von <b>deinen Lieblingsmenschen</b>: Das Bild läuft um die Tasse und bleibt jahrelang leuchtend, auch in der Spülmaschine.</p>',
    },
  },
  words: {
    format: 'Format',
    pages: 'Seiten',
    paper: 'Papier',
    cover: 'Einband',
    material: 'Material',
    matte: 'matt',
    silk: 'seidenmatt',
    glossy: 'glänzend',
    hard: 'fest, mit deinem Foto',
    linen: 'Naturleinen',
    soft: 'weich',
    cotton: 'Baumwolle, 380 g/m²',
    ceramic: 'weiße Keramik',
    bestseller: 'Bestseller',
    novelty: 'Neu',
    chooseFormat: 'Format wählen',
    pieces: '',
    from: 'ab',
  },
  delivery: {
    title: 'Lieferung',
    express: {
      label: 'Expresslieferung',
      sub: '<b>in 2 Werktagen</b>',
      header: 'Expresslieferung',
      text: '<p>Bestelle bis Mittag, und wir drucken noch am selben Tag. Der Kurier ist <b>zwei Werktage</b> später bei dir.</p>',
    },
    standard: {
      label: 'Standardlieferung',
      sub: '<b>in 5 bis 7 Werktagen</b>',
      header: 'Standardlieferung',
      text: '<p>Bis an die Tür oder zu einer Abholstation in deiner Nähe. Den Link zur Sendung schicken wir dir.</p>',
    },
  },
  promise: {
    title: 'Gut zu wissen',
    quality: {
      label: 'Zufrieden oder neu gedruckt',
      sub: 'Kostenlos, 30 Tage lang',
      header: 'Zufrieden oder neu gedruckt',
      text: '<p>Wenn an deiner Bestellung etwas nicht stimmt, schreib uns innerhalb von <b>30 Tagen</b>. Wir drucken sie neu oder erstatten dein Geld.</p>',
    },
    code: { label: '20 % auf dein erstes Fotobuch', sub: 'Tippe auf den Code, um ihn zu kopieren' },
  },
  campaign: {
    title: 'Der Sommer im Buch',
    line: 'Fotobücher bis zu 35 % günstiger',
    about: 'Der Sand ist aus den Schuhen, die Fotos sind noch auf dem Handy. Gib ihnen einen besseren Platz.',
  },
  banners: {
    summer: { title: 'Der Sommer im Buch', line: 'Bis zu 35 % günstiger' },
    calendar: { title: 'Dein eigenes Jahr', line: 'Kalender ab jedem Monat' },
    prints: { title: 'Raus aus dem Handy', line: 'Abzüge auf echtem Fotopapier' },
    canvas: { title: 'Zimmer mit Aussicht', line: 'Leinwand, fertig zum Aufhängen' },
  },
  messages: {
    welcome: { title: 'Willkommen!', line: 'Schön, dass du da bist. Dein erstes Fotobuch ist 20 % günstiger.' },
    code: { title: 'Ein Geschenk für dich', line: 'Der Code SUNNY20 wartet im Shop.' },
    projects: { title: 'Deine Projekte sind sicher', line: 'Beginne am Handy und mach weiter, wann du willst.' },
  },
  payments: {
    'Online transfer': 'Überweisung',
    Card: 'Karte',
    'BLIK, test version': 'BLIK, Testversion',
    'Google Pay, card form': 'Google Pay, Kartenformular',
    'Open banking': 'Open Banking',
  },
};
