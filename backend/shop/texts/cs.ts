import type { ShopTexts } from './types';

export const cs: ShopTexts = {
  categories: {
    photobook: { name: 'Fotoknihy', about: 'Vaše nejlepší příběhy, vytištěné a svázané pro další generace.' },
    tabBook: { name: 'Rychlé knížky', about: 'Malá kniha, hotová dřív, než vystydne káva.' },
    accordion: { name: 'Leporela', about: 'Rozložíte celou dovolenou a složíte ji do kapsy.' },
    calendar: { name: 'Kalendáře', about: 'Dvanáct dobrých důvodů podívat se na zeď.' },
    prints: { name: 'Fotky', about: 'Snímky z telefonu, konečně v ruce.' },
    canvas: { name: 'Na zeď', about: 'Velké obrazy do pokojů, ve kterých žijete.' },
    cards: { name: 'Fotokartičky', about: 'Malé fotky s místem pro pár slov.' },
    gifts: { name: 'Dárky', about: 'Věci, které se hodí každý den.' },
  },
  products: {
    classic: {
      name: 'Klasická fotokniha',
      short: 'Pevné desky a ploché stránky, až 60 stran.',
      about:
        '<p><b>Pevné desky</b> s vaší fotkou a stránky, které <b>leží úplně naplocho</b>, takže panorama běží přes celou dvoustranu bez mezery.</p><p>Vyberte fotky, rozvržení navrhneme.</p>',
    },
    linen: {
      name: 'Lněná fotokniha',
      short: 'Venku přírodní len, uvnitř hedvábně matný papír.',
      about:
        '<p>Tkaný <b>přírodní len</b>, okénko pro jednu fotku a silný, hedvábně matný papír. Pro svatby, první roky a vše, co se stane jen jednou.</p>',
    },
    quick: {
      name: 'Rychlá knížka',
      short: 'Stránka po stránce, za pár minut.',
      about: '<p>Jedna stránka, jedna fotka, jedno klepnutí. <b>Nejkratší cesta</b> z telefonu ke skutečné knize.</p>',
    },
    accordion: {
      name: 'Leporelo',
      short: 'Dlouhý pás vzpomínek, složený měří 10 × 10 cm.',
      about:
        '<p>Zatáhněte a celá cesta stojí na stole. <b>Dvoje pevné desky</b> a mezi nimi jeden pás silného kartonu.</p>',
    },
    wallCalendar: {
      name: 'Nástěnný kalendář',
      short: 'Třináct listů, začíná kterýmkoli měsícem.',
      about:
        '<p>Velká fotka pro <b>každý měsíc</b> a přehledná mřížka se svátky. Začněte měsícem, který se vám hodí.</p>',
    },
    deskCalendar: {
      name: 'Stolní kalendář',
      short: 'Stojí sám, hned vedle kávy.',
      about: '<p>Pevný stojánek, kovová spirála a <b>dvanáct nových výhledů</b> na váš stůl.</p>',
    },
    prints: {
      name: 'Fotografie',
      short: 'Na opravdovém fotopapíru. Čím víc, tím levněji.',
      about:
        '<p>Vyvolané na <b>opravdovém fotopapíru</b>, v barvách na desítky let. Přidejte tolik fotek, kolik chcete: cena za kus s počtem klesá.</p>',
    },
    canvas: {
      name: 'Fotoobraz',
      short: 'Bavlněné plátno na dřevěném rámu, připravené k pověšení.',
      about:
        '<p>Vaše fotka na silném <b>bavlněném plátně</b>, ručně napnutém na borovicovém rámu. Háček už na něm je.</p>',
    },
    poster: {
      name: 'Plakát',
      short: 'Silný matný papír bez odlesků.',
      about: '<p>Hluboká černá a <b>žádné odlesky</b> na silném matném papíru. Přijde srolovaný v pevném tubusu.</p>',
    },
    yearbook: {
      name: 'Ročenka',
      short: 'Celý rok v jednom svazku, od 40 do 100 stran.',
      about:
        '<p>Dvanáct měsíců vedle sebe: pro začátek <b>60 stran</b>, a když se toho dělo hodně, až 100. Hřbet roste s nimi.</p>',
    },
    planner: {
      name: 'Kuchyňský plánovač',
      short: 'Řádek pro každý den v roce.',
      about:
        '<p>Dlouhý a úzký, aby se vešel vedle lednice: <b>řádek pro každý den</b>, se svátky a místem pro zubaře.</p>',
    },
    yearSheet: {
      name: 'Plakát na celý rok',
      short: 'Dvanáct měsíců na jednom velkém archu.',
      about: '<p>Jedna fotka a pod ní <b>celý rok</b>. Pověste ho tam, kudy chodí všichni.</p>',
    },
    retro: {
      name: 'Retro fotky',
      short: 'Se širokým bílým okrajem na popisky.',
      about:
        '<p>Fotky jako z <b>instantního fotoaparátu</b>, jen s těmi snímky, které se povedly. Od deseti kusů, ve třech velikostech.</p>',
    },
    card: {
      name: 'Fotokartičky',
      short: 'Vaše fotka a pod ní to, co chcete říct.',
      about:
        '<p>Poděkování, pozdrav nebo jen jméno: <b>fotka s řádkem textu</b>, ve třech stylech a dvou velikostech.</p>',
    },
    mug: {
      name: 'Hrnek s fotkou',
      short: 'Dvě fotky a pár slov, lze mýt v myčce.',
      about:
        '<p>Dobré ráno od <b>vašich nejmilejších</b>: obrázek obíhá celý hrnek a září roky, i po mytí v myčce.</p>',
    },
  },
  words: {
    format: 'Formát',
    pages: 'Strany',
    paper: 'Papír',
    cover: 'Desky',
    material: 'Materiál',
    matte: 'matný',
    silk: 'hedvábně matný',
    glossy: 'lesklý',
    hard: 'pevné, s vaší fotkou',
    linen: 'přírodní len',
    soft: 'měkké',
    cotton: 'bavlna, 380 g/m²',
    ceramic: 'bílá keramika',
    bestseller: 'Nejprodávanější',
    novelty: 'Novinka',
    chooseFormat: 'Vyberte formát',
    pieces: '',
    from: 'od',
  },
  delivery: {
    title: 'Doručení',
    express: {
      label: 'Expresní doručení',
      sub: '<b>do 2 pracovních dnů</b>',
      header: 'Expresní doručení',
      text: '<p>Objednejte do poledne a tiskneme ještě týž den. Kurýr je u vás o <b>dva pracovní dny</b> později.</p>',
    },
    standard: {
      label: 'Standardní doručení',
      sub: '<b>do 5 až 7 pracovních dnů</b>',
      header: 'Standardní doručení',
      text: '<p>Ke dveřím nebo na výdejní místo poblíž. Pošleme vám odkaz ke sledování zásilky.</p>',
    },
  },
  promise: {
    title: 'Dobré vědět',
    quality: {
      label: 'Spokojenost, nebo nový tisk',
      sub: 'Zdarma po dobu 30 dní',
      header: 'Spokojenost, nebo nový tisk',
      text: '<p>Pokud na objednávce něco nesedí, napište nám do <b>30 dnů</b>. Vytiskneme ji znovu, nebo vrátíme peníze.</p>',
    },
    code: { label: '20 % na první fotoknihu', sub: 'Klepnutím kód zkopírujete' },
  },
  campaign: {
    title: 'Celé léto v knize',
    line: 'Fotoknihy až o 35 % levněji',
    about: 'Písek je z bot venku, fotky jsou pořád v telefonu. Najděte jim lepší místo.',
  },
  banners: {
    summer: { title: 'Celé léto v knize', line: 'Až o 35 % levněji' },
    calendar: { title: 'Rok podle vás', line: 'Kalendáře od kteréhokoli měsíce' },
    prints: { title: 'Ven z telefonu', line: 'Na opravdovém fotopapíru' },
    canvas: { title: 'Pokoj s výhledem', line: 'Plátno připravené k pověšení' },
  },
  messages: {
    welcome: { title: 'Vítejte!', line: 'Těší nás. Vaše první fotokniha je o 20 % levnější.' },
    code: { title: 'Dárek pro vás', line: 'Kód SUNNY20 čeká v obchodě.' },
    projects: { title: 'Vaše projekty jsou v bezpečí', line: 'Začněte v telefonu a dokončete je, kdy chcete.' },
  },
  payments: {
    'Online transfer': 'Online převod',
    Card: 'Karta',
    'BLIK, test version': 'BLIK, testovací verze',
    'Google Pay, card form': 'Google Pay, formulář karty',
    'Open banking': 'Open banking',
  },
};
