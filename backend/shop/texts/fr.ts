import type { ShopTexts } from './types';

export const fr: ShopTexts = {
  categories: {
    photobook: { name: 'Livres photo', about: 'Vos plus belles histoires, imprimées et reliées pour des générations.' },
    tabBook: { name: 'Livres express', about: 'Un petit livre, prêt avant que le café ne refroidisse.' },
    accordion: { name: 'Accordéons', about: 'Toutes les vacances se déplient, puis rentrent dans la poche.' },
    calendar: { name: 'Calendriers', about: 'Douze bonnes raisons de regarder le mur.' },
    prints: { name: 'Tirages', about: 'Les photos du téléphone, enfin entre vos mains.' },
    canvas: { name: 'Déco murale', about: 'De grandes images pour les pièces où vous vivez.' },
    cards: { name: 'Cartes photo', about: 'De petits tirages avec de la place pour quelques mots.' },
    gifts: { name: 'Cadeaux', about: 'Des objets qui serviront tous les jours.' },
  },
  products: {
    classic: {
      name: 'Livre photo classique',
      short: 'Couverture rigide et pages à plat, jusqu’à 60 pages.',
      about:
        '<p>Une <b>couverture rigide</b> avec votre photo et des pages qui <b>s’ouvrent à plat</b> : un panorama traverse la reliure sans coupure.</p><p>Choisissez les photos, nous proposons la mise en page.</p>',
    },
    linen: {
      name: 'Livre photo en lin',
      short: 'Lin naturel dehors, papier mat satiné dedans.',
      about:
        '<p>Du <b>lin naturel</b> tissé, une petite fenêtre pour une photo et un papier épais mat satiné. Pour les mariages, les premières années et tout ce qui n’arrive qu’une fois.</p>',
    },
    quick: {
      name: 'Livre express',
      short: 'Créé page par page, en quelques minutes.',
      about: '<p>Une page, une photo, un geste. Le <b>chemin le plus court</b> du téléphone à un vrai livre.</p>',
    },
    accordion: {
      name: 'Livre accordéon',
      short: 'Un long ruban de souvenirs, 10 × 10 cm une fois plié.',
      about:
        '<p>Tirez, et tout le voyage tient debout sur la table. <b>Deux couvertures rigides</b>, un ruban de carton épais entre les deux.</p>',
    },
    wallCalendar: {
      name: 'Calendrier mural',
      short: 'Treize feuilles, à partir du mois de votre choix.',
      about:
        '<p>Une grande photo pour <b>chaque mois</b> et une grille claire avec les jours fériés. Commencez par le mois qui vous plaît.</p>',
    },
    deskCalendar: {
      name: 'Calendrier de bureau',
      short: 'Il tient debout tout seul, à côté du café.',
      about: '<p>Un socle solide, une spirale en métal et <b>douze nouvelles vues</b> pour votre bureau.</p>',
    },
    prints: {
      name: 'Tirages photo',
      short: 'Sur vrai papier photo. Plus il y en a, moins c’est cher.',
      about:
        '<p>Développés sur du <b>vrai papier photo</b>, avec des couleurs qui durent des décennies. Ajoutez autant de photos que vous voulez : le prix à l’unité baisse avec leur nombre.</p>',
    },
    canvas: {
      name: 'Toile photo',
      short: 'Toile de coton sur châssis en bois, prête à accrocher.',
      about:
        '<p>Votre photo sur une épaisse <b>toile de coton</b>, tendue à la main sur un châssis en pin. L’attache est déjà posée.</p>',
    },
    poster: {
      name: 'Poster',
      short: 'Papier mat épais, sans reflets.',
      about:
        '<p>Des noirs profonds et <b>aucun reflet</b>, sur un papier mat épais. Il arrive roulé dans un tube solide.</p>',
    },
    yearbook: {
      name: 'Livre de l’année',
      short: 'Toute une année en un volume, de 40 à 100 pages.',
      about:
        '<p>Douze mois côte à côte : <b>60 pages</b> pour commencer, et jusqu’à 100 si l’année fut bien remplie. Le dos s’épaissit avec elles.</p>',
    },
    planner: {
      name: 'Agenda de cuisine',
      short: 'Une ligne pour chaque jour de l’année.',
      about:
        '<p>Long et étroit, pour tenir à côté du frigo : <b>une ligne pour chaque jour</b>, avec les fêtes à souhaiter et de la place pour le dentiste.</p>',
    },
    yearSheet: {
      name: 'Affiche de l’année',
      short: 'Douze mois sur une grande feuille.',
      about: '<p>Une photo et, en dessous, <b>l’année entière</b>. À accrocher là où tout le monde passe.</p>',
    },
    retro: {
      name: 'Tirages rétro',
      short: 'Avec un large bord blanc où écrire.',
      about:
        '<p>Des tirages comme ceux de l’<b>appareil instantané</b>, mais avec vos photos réussies. À partir de dix, en trois tailles.</p>',
    },
    card: {
      name: 'Cartes photo',
      short: 'Votre photo et, en dessous, ce que vous voulez dire.',
      about:
        '<p>Un merci, un bonjour ou juste un prénom : <b>une photo et une ligne de texte</b>, en trois styles et deux tailles.</p>',
    },
    mug: {
      name: 'Mug photo',
      short: 'Deux photos et quelques mots, passe au lave-vaisselle.',
      about:
        '<p>Bonjour de la part de <b>ceux que vous aimez</b> : l’image fait le tour du mug et garde son éclat pendant des années, même au lave-vaisselle.</p>',
    },
  },
  words: {
    format: 'Format',
    // A colon follows these, which French sets apart.
    pages: 'Pages ',
    paper: 'Papier ',
    cover: 'Couverture ',
    material: 'Matière ',
    matte: 'mat',
    silk: 'mat satiné',
    glossy: 'brillant',
    hard: 'rigide, avec votre photo',
    linen: 'lin naturel',
    soft: 'souple',
    cotton: 'coton, 380 g/m²',
    ceramic: 'céramique blanche',
    bestseller: 'Meilleure vente',
    novelty: 'Nouveau',
    chooseFormat: 'Choisissez un format',
    pieces: '',
    from: 'dès',
  },
  delivery: {
    title: 'Livraison',
    express: {
      label: 'Livraison express',
      sub: '<b>en 2 jours ouvrés</b>',
      header: 'Livraison express',
      text: '<p>Commandez avant midi, nous imprimons le jour même. Le coursier est chez vous <b>deux jours ouvrés</b> plus tard.</p>',
    },
    standard: {
      label: 'Livraison standard',
      sub: '<b>en 5 à 7 jours ouvrés</b>',
      header: 'Livraison standard',
      text: '<p>À votre porte ou dans un point relais proche. Nous vous envoyons un lien pour suivre le colis.</p>',
    },
  },
  promise: {
    title: 'Bon à savoir',
    quality: {
      label: 'Satisfait ou réimprimé',
      sub: 'Gratuitement, pendant 30 jours',
      header: 'Satisfait ou réimprimé',
      text: '<p>Si quelque chose ne va pas dans votre commande, écrivez-nous sous <b>30 jours</b>. Nous la réimprimons ou nous vous remboursons.</p>',
    },
    code: { label: '20 % sur votre premier livre photo', sub: 'Touchez le code pour le copier' },
  },
  campaign: {
    title: 'L’été dans un livre',
    line: 'Livres photo jusqu’à -35 %',
    about:
      'Le sable a quitté les chaussures, les photos sont encore dans le téléphone. Offrez-leur une meilleure place.',
  },
  banners: {
    summer: { title: 'L’été dans un livre', line: 'Jusqu’à -35 %' },
    calendar: { title: 'Une année à vous', line: 'Calendriers dès le mois de votre choix' },
    prints: { title: 'Sorties du téléphone', line: 'Tirages sur vrai papier photo' },
    canvas: { title: 'Chambre avec vue', line: 'Toile prête à accrocher' },
  },
  messages: {
    welcome: { title: 'Bienvenue !', line: 'Ravis de vous voir. Votre premier livre photo est à -20 %.' },
    code: { title: 'Un cadeau pour vous', line: 'Le code SUNNY20 vous attend dans la boutique.' },
    projects: {
      title: 'Vos projets sont en sécurité',
      line: 'Commencez sur le téléphone, finissez quand vous voulez.',
    },
  },
  payments: {
    'Online transfer': 'Virement en ligne',
    Card: 'Carte',
    'BLIK, test version': 'BLIK, version de test',
    'Google Pay, card form': 'Google Pay, formulaire de carte',
    'Open banking': 'Open banking',
  },
};
