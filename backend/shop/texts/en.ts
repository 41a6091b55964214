import type { ShopTexts } from './types';

export const en: ShopTexts = {
  categories: {
    photobook: { name: 'Photobooks', about: 'Your best stories, printed and bound to last for generations.' },
    tabBook: { name: 'Quick books', about: 'A small book that is ready before your coffee gets cold.' },
    accordion: { name: 'Accordions', about: 'Unfolds a whole holiday, folds back into a pocket.' },
    calendar: { name: 'Calendars', about: 'Twelve good reasons to look at the wall.' },
    prints: { name: 'Prints', about: 'The photos from your phone, in your hands.' },
    canvas: { name: 'Wall art', about: 'Large pictures for the rooms you live in.' },
    cards: { name: 'Photo cards', about: 'Small prints with room for a few words.' },
    gifts: { name: 'Gifts', about: 'Things that somebody will use every day.' },
  },
  products: {
    classic: {
      name: 'Classic photobook',
      short: 'Hard cover, pages that lie flat, up to 60 of them.',
      about:
        '<p>A <b>hard cover</b> with your photo, and pages that <b>lie completely flat</b>, so that a panorama runs across the fold without a gap.</p><p>Choose the photos, we suggest the layout.</p>',
    },
    linen: {
      name: 'Linen photobook',
      short: 'Natural linen outside, silk-matte paper inside.',
      about:
        '<p>Woven <b>natural linen</b>, a small window for one photo, and heavy silk-matte paper. For weddings, first years and other things that happen once.</p>',
    },
    quick: {
      name: 'Quick book',
      short: 'Edited page by page, done in minutes.',
      about: '<p>One page, one photo, one tap. The <b>fastest way</b> from your phone to a real book.</p>',
    },
    accordion: {
      name: 'Accordion book',
      short: 'One long strip of memories, 10 × 10 cm when folded.',
      about:
        '<p>Pull it open and the whole trip stands on the table. <b>Two hard covers</b>, one strip of thick card between them.</p>',
    },
    wallCalendar: {
      name: 'Wall calendar',
      short: 'Thirteen sheets, any starting month.',
      about:
        '<p>A large photo for <b>each month</b> and a clear grid with the public holidays. Begin with any month you like.</p>',
    },
    deskCalendar: {
      name: 'Desk calendar',
      short: 'Stands by itself, next to your coffee.',
      about: '<p>A sturdy stand, a metal spiral and <b>twelve new views</b> for your desk.</p>',
    },
    prints: {
      name: 'Photo prints',
      short: 'On real photographic paper. The more, the cheaper.',
      about:
        '<p>Developed on <b>real photographic paper</b>, with colours that stay for decades. Put in as many photos as you like; the price per print falls with the number.</p>',
    },
    canvas: {
      name: 'Photo canvas',
      short: 'Cotton canvas on a wooden frame, ready to hang.',
      about:
        '<p>Your photo on thick <b>cotton canvas</b>, stretched by hand over a pine frame. The hook is already on.</p>',
    },
    poster: {
      name: 'Poster',
      short: 'Heavy matte paper without reflections.',
      about: '<p>Deep blacks and <b>no reflections</b>, on heavy matte paper. It arrives rolled in a solid tube.</p>',
    },
    yearbook: {
      name: 'Yearbook',
      short: 'A whole year in one volume, from 40 to 100 pages.',
      about:
        '<p>Twelve months side by side: <b>60 pages</b> to begin with, and up to 100 when the year was a full one. The spine grows with them.</p>',
    },
    planner: {
      name: 'Kitchen planner',
      short: 'A line for every day of the year.',
      about:
        '<p>Long and narrow, so that it fits beside the fridge: <b>a line for each day</b>, with name days and room for the dentist.</p>',
    },
    yearSheet: {
      name: 'Year poster',
      short: 'Twelve months on one large sheet.',
      about: '<p>One photo and <b>the whole year</b> below it. Hang it where everybody passes.</p>',
    },
    retro: {
      name: 'Retro prints',
      short: 'With a broad white edge to write on.',
      about:
        '<p>Prints like the ones from the <b>instant camera</b>, only with the photos that turned out well. Ten or more, in three sizes.</p>',
    },
    card: {
      name: 'Photo cards',
      short: 'Your photo, and below it what you want to say.',
      about:
        '<p>Thanks, greetings or simply a name: <b>a photo with a line of text</b>, in three designs and two sizes.</p>',
    },
    mug: {
      name: 'Photo mug',
      short: 'Two photos and a few words, safe in the dishwasher.',
      about:
        '<p>Good morning from <b>your favourite people</b>: the picture goes round the mug and stays bright for years, in the dishwasher, too.</p>',
    },
  },
  words: {
    format: 'Format',
    pages: 'Pages',
    paper: 'Paper',
    cover: 'Cover',
    material: 'Material',
    matte: 'matte',
    silk: 'silk-matte',
    glossy: 'glossy',
    hard: 'hard, with your photo',
    linen: 'natural linen',
    soft: 'soft',
    cotton: 'cotton, 380 g/m²',
    ceramic: 'white ceramic',
    bestseller: 'Bestseller',
    novelty: 'New',
    chooseFormat: 'Choose a format',
    pieces: '',
    from: 'from',
  },
  delivery: {
    title: 'Delivery',
    express: {
      label: 'Express delivery',
      sub: '<b>in 2 working days</b>',
      header: 'Express delivery',
      text: '<p>Order by noon and we print the same day. The courier is with you <b>two working days</b> later.</p>',
    },
    standard: {
      label: 'Standard delivery',
      sub: '<b>in 5 to 7 working days</b>',
      header: 'Standard delivery',
      text: '<p>To your door or to a pickup point near you. We send you a link to follow the parcel.</p>',
    },
  },
  promise: {
    title: 'Good to know',
    quality: {
      label: 'Happy, or printed again',
      sub: 'Free of charge, within 30 days',
      header: 'Happy, or printed again',
      text: '<p>If anything about your order isn’t right, write to us within <b>30 days</b>. We print it again or give your money back.</p>',
    },
    code: { label: '20% off your first photobook', sub: 'Tap the code to copy it' },
  },
  campaign: {
    title: 'The summer in a book',
    line: 'Photobooks up to 35% off',
    about: 'The sand is out of the shoes, the photos are still on the phone. Give them a better place.',
  },
  banners: {
    summer: { title: 'The summer in a book', line: 'Up to 35% off' },
    calendar: { title: 'A year of your own', line: 'Calendars from any month' },
    prints: { title: 'Out of the phone', line: 'Prints on real photo paper' },
    canvas: { title: 'A room with a view', line: 'Canvas, ready to hang' },
  },
  messages: {
    welcome: { title: 'Welcome!', line: 'Good to have you here. Your first photobook is 20% cheaper.' },
    code: { title: 'A present for you', line: 'The code SUNNY20 is waiting in the shop.' },
    projects: { title: 'Your projects are safe', line: 'Begin on the phone and finish whenever you like.' },
  },
  payments: {
    'Online transfer': 'Online transfer',
    Card: 'Card',
    'BLIK, test version': 'BLIK, test version',
    'Google Pay, card form': 'Google Pay, card form',
    'Open banking': 'Open banking',
  },
};
