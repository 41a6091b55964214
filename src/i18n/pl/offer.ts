import type { offer as english } from '../en/offer';
import type { Translation } from '../Translation';

export const offer: Translation<'pl', typeof english> = {
  home: {
    'categoryTitle.text': 'Kategorie',
    'progress.text': 'Wczytujemy ofertę…',
    'banner.accessibilityLabel': 'Baner: {{promotionTitle}}',
    'autoCreationSectionHeader.text': 'Projekty dla Ciebie',
    'autoCreationSectionHeader.badge': 'Nowość',
  },
  productCard: {
    'priceFrom.text': 'Od',
    'pricePiece.text': 'szt.',
    'variantSelectorTitle.text': 'Wybierz wariant',
    'variantSelectorChange.text': 'Zmień',
    'variantSelectorButton.accessibilityLabel': 'Wybierz wariant produktu',
    'attributeButton.accessibilityLabel': 'Pokaż szczegóły: {{attributeName}}',
    'promoCodeCopied.text': 'Skopiowano kod rabatowy {{promoCode}}',
    'promoCodeCopyButton.accessibilityLabel': 'Skopiuj kod rabatowy {{promoCode}}',
    'bottomBarSubmitButton.title': 'Zaprojektuj',
    'priceListTitle.text': 'Cennik',
    'productNotFound.title': 'Nie znaleziono produktu',
    'productNotFound.message': 'Ten produkt nie jest już dostępny',
    'campaignNotFound.title': 'Nie znaleziono promocji',
    'campaignNotFound.message': 'Ta promocja nie jest już dostępna',
  },
  category: {
    'categoryNotFound.title': 'Nie znaleziono kategorii',
    'categoryNotFound.message': 'Ta kategoria nie jest już dostępna',
  },
  variants: {
    'header.title': 'Wybierz wariant',
    'nextButton.title': 'Dalej',
  },
  autoCreation: {
    'header.title': 'Projekty dla Ciebie',
    'progress.title': 'Tworzymy Twoje projekty…',
    'progress.text': 'Damy Ci znać, gdy będą gotowe.',
    'progress.button': 'Zobacz, jak to działa',
    'nothingToShow.title': 'Brak propozycji',
    'nothingToShow.text': 'Nie znaleźliśmy zdjęć, z których moglibyśmy automatycznie stworzyć projekt',
    'permission.title': 'Zezwól na dostęp do galerii',
    'permission.text': 'Dzięki temu stworzymy dla Ciebie projekty z Twoich zdjęć.',
    'permission.button': 'Odblokuj gotowe projekty',
    'info.title': 'Jak powstają projekty dla Ciebie?',
    'info.description':
      'Wybieramy zdjęcia z Twojego telefonu i tworzymy z nich gotowe propozycje produktów – specjalnie dla Ciebie.',
    'infoExplanationTime.title': 'Czas',
    'infoExplanationTime.description':
      'Masz gotowy projekt od razu – bez wybierania zdjęć i układania wszystkiego od zera.',
    'infoExplanationQuality.title': 'Jakość',
    'infoExplanationQuality.description':
      'Wybieramy najlepsze zdjęcia i układamy z nich estetyczne projekty, gotowe do zamówienia.',
    'infoExplanationControl.title': 'Kontrola',
    'infoExplanationControl.description': 'Każdy projekt możesz edytować – zmieniać zdjęcia, układ i teksty.',
    'info.button': 'OK',
    'newPropositionLocalNotification.title': 'Mamy dla Ciebie nowy projekt!',
  },
};
