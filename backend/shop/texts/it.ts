import type { ShopTexts } from './types';

export const it: ShopTexts = {
  categories: {
    photobook: { name: 'Fotolibri', about: 'Le tue storie più belle, stampate e rilegate per generazioni.' },
    tabBook: { name: 'Libri veloci', about: 'Un piccolo libro, pronto prima che il caffè si raffreddi.' },
    accordion: { name: 'Fisarmoniche', about: 'Apri un’intera vacanza, richiudila in tasca.' },
    calendar: { name: 'Calendari', about: 'Dodici buoni motivi per guardare la parete.' },
    prints: { name: 'Stampe', about: 'Le foto del telefono, finalmente tra le mani.' },
    canvas: { name: 'Da parete', about: 'Grandi immagini per le stanze in cui vivi.' },
    cards: { name: 'Cartoline con foto', about: 'Piccole stampe con spazio per qualche parola.' },
    gifts: { name: 'Regali', about: 'Oggetti che si usano ogni giorno.' },
  },
  products: {
    classic: {
      name: 'Fotolibro classico',
      short: 'Copertina rigida e pagine piatte, fino a 60.',
      about:
        '<p>Una <b>copertina rigida</b> con la tua foto e pagine che <b>si aprono del tutto piatte</b>: un panorama attraversa la piega senza interruzioni.</p><p>Tu scegli le foto, noi suggeriamo l’impaginazione.</p>',
    },
    linen: {
      name: 'Fotolibro in lino',
      short: 'Fuori lino naturale, dentro carta seta opaca.',
      about:
        '<p><b>Lino naturale</b> tessuto, una finestrella per una foto e carta pesante seta opaca. Per matrimoni, primi compleanni e tutto ciò che succede una volta sola.</p>',
    },
    quick: {
      name: 'Libro veloce',
      short: 'Pagina dopo pagina, in pochi minuti.',
      about: '<p>Una pagina, una foto, un tocco. La <b>via più breve</b> dal telefono a un libro vero.</p>',
    },
    accordion: {
      name: 'Libro a fisarmonica',
      short: 'Una lunga striscia di ricordi, 10 × 10 cm da chiusa.',
      about:
        '<p>Tira, e tutto il viaggio sta in piedi sul tavolo. <b>Due copertine rigide</b> e in mezzo una striscia di cartoncino spesso.</p>',
    },
    wallCalendar: {
      name: 'Calendario da parete',
      short: 'Tredici fogli, si parte da qualsiasi mese.',
      about:
        '<p>Una grande foto per <b>ogni mese</b> e una griglia chiara con le festività. Comincia dal mese che preferisci.</p>',
    },
    deskCalendar: {
      name: 'Calendario da scrivania',
      short: 'Sta in piedi da solo, accanto al caffè.',
      about: '<p>Una base solida, una spirale di metallo e <b>dodici nuovi panorami</b> per la tua scrivania.</p>',
    },
    prints: {
      name: 'Stampe fotografiche',
      short: 'Su vera carta fotografica. Più sono, meno costano.',
      about:
        '<p>Sviluppate su <b>vera carta fotografica</b>, con colori che durano decenni. Aggiungi tutte le foto che vuoi: il prezzo per stampa scende con il numero.</p>',
    },
    canvas: {
      name: 'Foto su tela',
      short: 'Tela di cotone su telaio in legno, pronta da appendere.',
      about:
        '<p>La tua foto su una spessa <b>tela di cotone</b>, tesa a mano su un telaio di pino. Il gancio c’è già.</p>',
    },
    poster: {
      name: 'Poster',
      short: 'Carta opaca pesante, senza riflessi.',
      about:
        '<p>Neri profondi e <b>nessun riflesso</b>, su carta opaca pesante. Arriva arrotolato in un tubo robusto.</p>',
    },
    yearbook: {
      name: 'Annuario',
      short: 'Un anno intero in un volume, da 40 a 100 pagine.',
      about:
        '<p>Dodici mesi uno accanto all’altro: <b>60 pagine</b> per cominciare e fino a 100 se l’anno è stato ricco. Il dorso cresce con loro.</p>',
    },
    planner: {
      name: 'Planner da cucina',
      short: 'Una riga per ogni giorno dell’anno.',
      about:
        '<p>Lungo e stretto, per stare accanto al frigo: <b>una riga per ogni giorno</b>, con gli onomastici e lo spazio per il dentista.</p>',
    },
    yearSheet: {
      name: 'Poster dell’anno',
      short: 'Dodici mesi su un grande foglio.',
      about: '<p>Una foto e, sotto, <b>tutto l’anno</b>. Appendilo dove passano tutti.</p>',
    },
    retro: {
      name: 'Stampe rétro',
      short: 'Con un largo bordo bianco su cui scrivere.',
      about:
        '<p>Stampe come quelle della <b>macchina istantanea</b>, ma con le foto riuscite bene. Da dieci in su, in tre formati.</p>',
    },
    card: {
      name: 'Cartoline con foto',
      short: 'La tua foto e, sotto, quello che vuoi dire.',
      about:
        '<p>Un grazie, un saluto o solo un nome: <b>una foto con una riga di testo</b>, in tre stili e due formati.</p>',
    },
    mug: {
      name: 'Tazza con foto',
      short: 'Due foto e qualche parola, adatta alla lavastoviglie.',
      about:
        '<p>Buongiorno dalle <b>persone che ami</b>: l’immagine gira intorno alla tazza e resta brillante per anni, anche in lavastoviglie.</p>',
    },
  },
  words: {
    format: 'Formato',
    pages: 'Pagine',
    paper: 'Carta',
    cover: 'Copertina',
    material: 'Materiale',
    matte: 'opaca',
    silk: 'seta opaca',
    glossy: 'lucida',
    hard: 'rigida, con la tua foto',
    linen: 'lino naturale',
    soft: 'morbida',
    cotton: 'cotone, 380 g/m²',
    ceramic: 'ceramica bianca',
    bestseller: 'Il più amato',
    novelty: 'Novità',
    chooseFormat: 'Scegli il formato',
    pieces: '',
    from: 'da',
  },
  delivery: {
    title: 'Consegna',
    express: {
      label: 'Consegna espressa',
      sub: '<b>in 2 giorni lavorativi</b>',
      header: 'Consegna espressa',
      text: '<p>Ordina entro mezzogiorno e stampiamo il giorno stesso. Il corriere arriva <b>due giorni lavorativi</b> dopo.</p>',
    },
    standard: {
      label: 'Consegna standard',
      sub: '<b>in 5-7 giorni lavorativi</b>',
      header: 'Consegna standard',
      text: '<p>A casa tua o in un punto di ritiro vicino. Ti mandiamo il link per seguire il pacco.</p>',
    },
  },
  promise: {
    title: 'Buono a sapersi',
    quality: {
      label: 'Soddisfatti o ristampati',
      sub: 'Gratis, per 30 giorni',
      header: 'Soddisfatti o ristampati',
      text: '<p>Se qualcosa nel tuo ordine non va, scrivici entro <b>30 giorni</b>. Lo ristampiamo o ti rimborsiamo.</p>',
    },
    code: { label: '20% sul tuo primo fotolibro', sub: 'Tocca il codice per copiarlo' },
  },
  campaign: {
    title: 'L’estate in un libro',
    line: 'Fotolibri fino al 35% in meno',
    about: 'La sabbia è fuori dalle scarpe, le foto sono ancora nel telefono. Trova loro un posto migliore.',
  },
  banners: {
    summer: { title: 'L’estate in un libro', line: 'Fino al 35% in meno' },
    calendar: { title: 'Un anno tutto tuo', line: 'Calendari da qualsiasi mese' },
    prints: { title: 'Fuori dal telefono', line: 'Stampe su vera carta fotografica' },
    canvas: { title: 'Camera con vista', line: 'Tela pronta da appendere' },
  },
  messages: {
    welcome: { title: 'Ti diamo il benvenuto!', line: 'Il tuo primo fotolibro costa il 20% in meno.' },
    code: { title: 'Un regalo per te', line: 'Il codice SUNNY20 ti aspetta nel negozio.' },
    projects: { title: 'I tuoi progetti sono al sicuro', line: 'Comincia dal telefono e finisci quando vuoi.' },
  },
  payments: {
    'Online transfer': 'Bonifico online',
    Card: 'Carta',
    'BLIK, test version': 'BLIK, versione di prova',
    'Google Pay, card form': 'Google Pay, modulo per la carta',
    'Open banking': 'Open banking',
  },
};
