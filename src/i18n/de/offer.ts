import type { offer as english } from '../en/offer';
import type { Translation } from '../Translation';

export const offer: Translation<'de', typeof english> = {
  home: {
    'categoryTitle.text': 'Kategorien',
    'progress.text': 'Angebot wird geladen …',
    'banner.accessibilityLabel': 'Banner: {{promotionTitle}}',
    'autoCreationSectionHeader.text': 'Projekte für dich',
    'autoCreationSectionHeader.badge': 'Neu',
  },
  productCard: {
    'priceFrom.text': 'Ab',
    'pricePiece.text': 'Stück',
    'variantSelectorTitle.text': 'Variante wählen',
    'variantSelectorChange.text': 'Ändern',
    'variantSelectorButton.accessibilityLabel': 'Produktvariante wählen',
    'attributeButton.accessibilityLabel': 'Details anzeigen: {{attributeName}}',
    'promoCodeCopied.text': 'Gutscheincode {{promoCode}} kopiert',
    'promoCodeCopyButton.accessibilityLabel': 'Gutscheincode {{promoCode}} kopieren',
    'bottomBarSubmitButton.title': 'Gestalten',
    'priceListTitle.text': 'Preisliste',
    'productNotFound.title': 'Produkt nicht gefunden',
    'productNotFound.message': 'Dieses Produkt ist nicht mehr verfügbar',
    'campaignNotFound.title': 'Aktion nicht gefunden',
    'campaignNotFound.message': 'Diese Aktion ist nicht mehr verfügbar',
  },
  category: {
    'categoryNotFound.title': 'Kategorie nicht gefunden',
    'categoryNotFound.message': 'Diese Kategorie ist nicht mehr verfügbar',
  },
  variants: {
    'header.title': 'Variante wählen',
    'nextButton.title': 'Weiter',
  },
  autoCreation: {
    'header.title': 'Projekte für dich',
    'progress.title': 'Wir erstellen deine Projekte …',
    'progress.text': 'Wir sagen dir Bescheid, sobald sie fertig sind.',
    'progress.button': 'So funktioniert’s',
    'nothingToShow.title': 'Keine Vorschläge',
    'nothingToShow.text': 'Wir haben keine passenden Fotos für ein automatisches Projekt gefunden',
    'permission.title': 'Zugriff auf Fotos erlauben',
    'permission.text': 'Dann bereiten wir fertige Projekte aus deinen Fotos vor.',
    'permission.button': 'Projekte freischalten',
    'info.title': 'Wie entstehen die Projekte für dich?',
    'info.description':
      'Wir wählen Fotos von deinem Handy aus und machen daraus fertige Produktvorschläge – ganz auf dich zugeschnitten.',
    'infoExplanationTime.title': 'Zeit',
    'infoExplanationTime.description':
      'Dein Projekt ist sofort fertig – du musst keine Fotos auswählen und nichts von Grund auf gestalten.',
    'infoExplanationQuality.title': 'Qualität',
    'infoExplanationQuality.description':
      'Wir wählen die besten Fotos aus und gestalten daraus schöne Projekte, die du gleich bestellen kannst.',
    'infoExplanationControl.title': 'Freiheit',
    'infoExplanationControl.description': 'Du kannst jedes Projekt bearbeiten – Fotos, Layout und Texte.',
    'info.button': 'OK',
    'newPropositionLocalNotification.title': 'Wir haben ein neues Projekt für dich!',
  },
};
