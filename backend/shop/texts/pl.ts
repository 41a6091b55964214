import type { ShopTexts } from './types';

export const pl: ShopTexts = {
  categories: {
    photobook: { name: 'Fotoksiążki', about: 'Najlepsze historie, wydrukowane i oprawione na pokolenia.' },
    tabBook: { name: 'Szybkie książki', about: 'Mała książka, gotowa zanim wystygnie kawa.' },
    accordion: { name: 'Harmonijki', about: 'Rozkładasz całe wakacje, składasz do kieszeni.' },
    calendar: { name: 'Kalendarze', about: 'Dwanaście dobrych powodów, by spojrzeć na ścianę.' },
    prints: { name: 'Odbitki', about: 'Zdjęcia z telefonu, wreszcie w dłoni.' },
    canvas: { name: 'Na ścianę', about: 'Duże obrazy do pokoi, w których mieszkasz.' },
    cards: { name: 'Fotokartki', about: 'Małe odbitki z miejscem na kilka słów.' },
    gifts: { name: 'Prezenty', about: 'Rzeczy, których używa się codziennie.' },
  },
  products: {
    classic: {
      name: 'Fotoksiążka klasyczna',
      short: 'Twarda okładka i kartki, które leżą płasko. Do 60 stron.',
      about:
        '<p><b>Twarda okładka</b> z Twoim zdjęciem i kartki, które <b>leżą zupełnie płasko</b>, więc panorama biegnie przez całą rozkładówkę bez przerwy.</p><p>Wybierz zdjęcia, a układ podpowiemy.</p>',
    },
    linen: {
      name: 'Fotoksiążka w lnie',
      short: 'Naturalny len na zewnątrz, jedwabisty mat w środku.',
      about:
        '<p>Tkany <b>naturalny len</b>, okienko na jedno zdjęcie i gruby, jedwabiście matowy papier. Na śluby, pierwsze urodziny i wszystko, co zdarza się raz.</p>',
    },
    quick: {
      name: 'Szybka książka',
      short: 'Projektujesz strona po stronie, w kilka minut.',
      about:
        '<p>Jedna strona, jedno zdjęcie, jedno dotknięcie. <b>Najkrótsza droga</b> z telefonu do prawdziwej książki.</p>',
    },
    accordion: {
      name: 'Harmonijka',
      short: 'Długa wstęga wspomnień, po złożeniu 10 × 10 cm.',
      about:
        '<p>Pociągnij i cała podróż stoi na stole. <b>Dwie twarde okładki</b>, a między nimi jedna wstęga grubego kartonu.</p>',
    },
    wallCalendar: {
      name: 'Kalendarz ścienny',
      short: 'Trzynaście kart, początek w dowolnym miesiącu.',
      about:
        '<p>Duże zdjęcie na <b>każdy miesiąc</b> i czytelna siatka ze świętami. Zacznij od miesiąca, który Ci pasuje.</p>',
    },
    deskCalendar: {
      name: 'Kalendarz na biurko',
      short: 'Stoi sam, tuż obok kawy.',
      about: '<p>Solidna podstawa, metalowa spirala i <b>dwanaście nowych widoków</b> na biurko.</p>',
    },
    prints: {
      name: 'Odbitki',
      short: 'Na prawdziwym papierze fotograficznym. Im więcej, tym taniej.',
      about:
        '<p>Wywołane na <b>prawdziwym papierze fotograficznym</b>, w kolorach na dziesiątki lat. Dodaj tyle zdjęć, ile chcesz: cena za sztukę spada z ich liczbą.</p>',
    },
    canvas: {
      name: 'Fotoobraz',
      short: 'Bawełniane płótno na drewnianej ramie, gotowe do zawieszenia.',
      about:
        '<p>Twoje zdjęcie na grubym <b>bawełnianym płótnie</b>, naciągniętym ręcznie na sosnową ramę. Zawieszka już jest.</p>',
    },
    poster: {
      name: 'Plakat',
      short: 'Gruby matowy papier bez odblasków.',
      about:
        '<p>Głęboka czerń i <b>żadnych odblasków</b> na grubym matowym papierze. Przychodzi zwinięty w mocnej tubie.</p>',
    },
    yearbook: {
      name: 'Kronika roku',
      short: 'Cały rok w jednym tomie, od 40 do 100 stron.',
      about:
        '<p>Dwanaście miesięcy obok siebie: na początek <b>60 stron</b>, a nawet 100, jeśli dużo się działo. Grzbiet rośnie razem z nimi.</p>',
    },
    planner: {
      name: 'Planer kuchenny',
      short: 'Linijka na każdy dzień roku.',
      about:
        '<p>Długi i wąski, żeby zmieścił się obok lodówki: <b>linijka na każdy dzień</b>, z imieninami i miejscem na dentystę.</p>',
    },
    yearSheet: {
      name: 'Plakat na cały rok',
      short: 'Dwanaście miesięcy na jednym dużym arkuszu.',
      about: '<p>Jedno zdjęcie, a pod nim <b>cały rok</b>. Powieś go tam, gdzie wszyscy przechodzą.</p>',
    },
    retro: {
      name: 'Odbitki retro',
      short: 'Z szerokim białym brzegiem do podpisania.',
      about:
        '<p>Odbitki jak z <b>aparatu natychmiastowego</b>, tylko ze zdjęciami, które się udały. Od dziesięciu sztuk, w trzech rozmiarach.</p>',
    },
    card: {
      name: 'Fotokartki',
      short: 'Twoje zdjęcie, a pod nim to, co chcesz powiedzieć.',
      about:
        '<p>Podziękowanie, pozdrowienia albo samo imię: <b>zdjęcie z linijką tekstu</b>, w trzech stylach i dwóch rozmiarach.</p>',
    },
    mug: {
      name: 'Kubek ze zdjęciem',
      short: 'Dwa zdjęcia i kilka słów, można myć w zmywarce.',
      about:
        '<p>Dzień dobry od <b>ulubionych ludzi</b>: obraz biegnie dookoła kubka i latami zachowuje kolory, także w zmywarce.</p>',
    },
  },
  words: {
    format: 'Format',
    pages: 'Strony',
    paper: 'Papier',
    cover: 'Okładka',
    material: 'Materiał',
    matte: 'matowy',
    silk: 'jedwabisty mat',
    glossy: 'błyszczący',
    hard: 'twarda, z Twoim zdjęciem',
    linen: 'naturalny len',
    soft: 'miękka',
    cotton: 'bawełna, 380 g/m²',
    ceramic: 'biała ceramika',
    bestseller: 'Bestseller',
    novelty: 'Nowość',
    chooseFormat: 'Wybierz format',
    pieces: ' szt.',
    from: 'od',
  },
  delivery: {
    title: 'Dostawa',
    express: {
      label: 'Dostawa ekspresowa',
      sub: '<b>w 2 dni robocze</b>',
      header: 'Dostawa ekspresowa',
      text: '<p>Zamów do południa, a wydrukujemy tego samego dnia. Kurier będzie u Ciebie <b>dwa dni robocze</b> później.</p>',
    },
    standard: {
      label: 'Dostawa standardowa',
      sub: '<b>w 5 do 7 dni roboczych</b>',
      header: 'Dostawa standardowa',
      text: '<p>Do drzwi albo do punktu odbioru w pobliżu. Wyślemy Ci link do śledzenia paczki.</p>',
    },
  },
  promise: {
    title: 'Warto wiedzieć',
    quality: {
      label: 'Zadowolenie albo nowy wydruk',
      sub: 'Bezpłatnie, przez 30 dni',
      header: 'Zadowolenie albo nowy wydruk',
      text: '<p>Jeśli coś w zamówieniu jest nie tak, napisz do nas w ciągu <b>30 dni</b>. Wydrukujemy je jeszcze raz albo zwrócimy pieniądze.</p>',
    },
    code: { label: '20% taniej na pierwszą fotoksiążkę', sub: 'Dotknij kodu, aby go skopiować' },
  },
  campaign: {
    title: 'Całe lato w książce',
    line: 'Fotoksiążki do 35% taniej',
    about: 'Piasek wytrzepany z butów, a zdjęcia wciąż w telefonie. Znajdź im lepsze miejsce.',
  },
  banners: {
    summer: { title: 'Całe lato w książce', line: 'Do 35% taniej' },
    calendar: { title: 'Rok po Twojemu', line: 'Kalendarze od dowolnego miesiąca' },
    prints: { title: 'Wyjdź z telefonu', line: 'Odbitki na papierze foto' },
    canvas: { title: 'Pokój z widokiem', line: 'Płótno gotowe do zawieszenia' },
  },
  messages: {
    welcome: { title: 'Witaj!', line: 'Dobrze, że jesteś. Pierwsza fotoksiążka jest 20% tańsza.' },
    code: { title: 'Prezent dla Ciebie', line: 'Kod SUNNY20 czeka w sklepie.' },
    projects: { title: 'Twoje projekty są bezpieczne', line: 'Zacznij na telefonie i skończ, kiedy zechcesz.' },
  },
  payments: {
    'Online transfer': 'Przelew online',
    Card: 'Karta',
    'BLIK, test version': 'BLIK, wersja testowa',
    'Google Pay, card form': 'Google Pay, formularz karty',
    'Open banking': 'Otwarta bankowość',
  },
};
