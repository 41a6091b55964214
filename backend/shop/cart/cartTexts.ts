/*
 * Holds the cart's wording in each language of the shop, as plain data without logic. Delivery
 * options pick an entry by the region's language and use it for the names of the couriers and
 * pickup services and for the express label.
 */
import type { Language } from '../regions';

/**
 * An add-on as the customer sees it: a short name and one line about it. Both are display text, so
 * nothing should be looked up by them.
 */
interface Option {
  name: string;
  about: string;
}

/**
 * Every text is required, so a new key must be filled in for all languages before the code
 * compiles.
 */
interface CartTexts {
  improvements: string;
  giftBox: Option;
  upselling: string;
  greetingCard: Option;
  /**
   * This and the next three are the provider names in the delivery options. Providers are told
   * apart by their numeric id, so the wording can change freely.
   */
  courier: string;
  express: string;
  pickup: string;
  parcelLocker: string;
  /**
   * The label on the express provider, not a provider of its own.
   */
  fast: string;
  /**
   * The percentages in this text and the next are written out by hand. If a discount changes, each
   * language has to be edited too, as nothing here is calculated.
   */
  bookCode: string;
  cartCode: string;
}

/**
 * Record over Language makes the compiler demand one entry per language, so a lookup by a region's
 * language needs no fallback. Spacing before the percent sign differs between languages, as in
 * "20% off" and "20 % auf", which is one reason to keep whole phrases here and not build them from
 * parts.
 */
export const cartTexts: Record<Language, CartTexts> = {
  pl: {
    improvements: 'Udoskonal zamówienie',
    giftBox: { name: 'Pudełko prezentowe', about: 'Sztywne pudełko ze wstążką' },
    upselling: 'Często dodawane',
    greetingCard: { name: 'Kartka z życzeniami', about: 'Gruby papier, koperta w zestawie' },
    courier: 'Kurier',
    express: 'Kurier ekspresowy',
    pickup: 'Punkt odbioru',
    parcelLocker: 'Automat paczkowy',
    fast: 'Najszybciej',
    bookCode: '20% taniej na fotoksiążki',
    cartCode: '10% taniej na całe zamówienie',
  },
  de: {
    improvements: 'Mach es noch schöner',
    giftBox: { name: 'Geschenkbox', about: 'Feste Box mit Schleife' },
    upselling: 'Oft dazu genommen',
    greetingCard: { name: 'Grußkarte', about: 'Starkes Papier, mit Umschlag' },
    courier: 'Kurier',
    express: 'Expresskurier',
    pickup: 'Abholstation',
    parcelLocker: 'Paketautomat',
    fast: 'Am schnellsten',
    bookCode: '20 % auf Fotobücher',
    cartCode: '10 % auf die ganze Bestellung',
  },
  it: {
    improvements: 'Rendilo più bello',
    giftBox: { name: 'Scatola regalo', about: 'Scatola rigida con nastro' },
    upselling: 'Aggiunti spesso',
    greetingCard: { name: 'Biglietto d’auguri', about: 'Carta spessa, con busta' },
    courier: 'Corriere',
    express: 'Corriere espresso',
    pickup: 'Punto di ritiro',
    parcelLocker: 'Armadietto per pacchi',
    fast: 'Il più veloce',
    bookCode: '20% sui fotolibri',
    cartCode: '10% su tutto l’ordine',
  },
  fr: {
    improvements: 'Pour aller plus loin',
    giftBox: { name: 'Coffret cadeau', about: 'Boîte rigide avec ruban' },
    upselling: 'Souvent ajouté',
    greetingCard: { name: 'Carte de vœux', about: 'Papier épais, avec enveloppe' },
    courier: 'Coursier',
    express: 'Coursier express',
    pickup: 'Point relais',
    parcelLocker: 'Consigne à colis',
    fast: 'Le plus rapide',
    bookCode: '20 % sur les livres photo',
    cartCode: '10 % sur toute la commande',
  },
  en: {
    improvements: 'Make it nicer',
    giftBox: { name: 'Gift box', about: 'A sturdy box with a ribbon' },
    upselling: 'Often added',
    greetingCard: { name: 'Greeting card', about: 'Heavy paper, with an envelope' },
    courier: 'Courier',
    express: 'Express courier',
    pickup: 'Pickup point',
    parcelLocker: 'Parcel locker',
    fast: 'Fastest',
    bookCode: '20% off photobooks',
    cartCode: '10% off the whole order',
  },
  es: {
    improvements: 'Hazlo aún mejor',
    giftBox: { name: 'Caja de regalo', about: 'Caja rígida con lazo' },
    upselling: 'Se añade a menudo',
    greetingCard: { name: 'Tarjeta de felicitación', about: 'Papel grueso, con sobre' },
    courier: 'Mensajero',
    express: 'Mensajero exprés',
    pickup: 'Punto de recogida',
    parcelLocker: 'Taquilla de paquetes',
    fast: 'Lo más rápido',
    bookCode: '20 % en fotolibros',
    cartCode: '10 % en todo el pedido',
  },
  cs: {
    improvements: 'Vylepšete objednávku',
    giftBox: { name: 'Dárková krabička', about: 'Pevná krabička se stuhou' },
    upselling: 'Často přidávané',
    greetingCard: { name: 'Přáníčko', about: 'Silný papír, s obálkou' },
    courier: 'Kurýr',
    express: 'Expresní kurýr',
    pickup: 'Výdejní místo',
    parcelLocker: 'Balíkomat',
    fast: 'Nejrychlejší',
    bookCode: '20 % na fotoknihy',
    cartCode: '10 % na celou objednávku',
  },
};
