import type { offer as english } from '../en/offer';
import type { Translation } from '../Translation';

export const offer: Translation<'cs', typeof english> = {
  home: {
    'categoryTitle.text': 'Kategorie',
    'progress.text': 'Načítáme nabídku…',
    'banner.accessibilityLabel': 'Banner: {{promotionTitle}}',
    'autoCreationSectionHeader.text': 'Projekty vytvořené pro vás',
    'autoCreationSectionHeader.badge': 'Nové',
  },
  productCard: {
    'priceFrom.text': 'Od',
    'pricePiece.text': 'ks',
    'variantSelectorTitle.text': 'Vyberte variantu',
    'variantSelectorChange.text': 'Změnit',
    'variantSelectorButton.accessibilityLabel': 'Vybrat variantu produktu',
    'attributeButton.accessibilityLabel': 'Zobrazit podrobnosti: {{attributeName}}',
    'promoCodeCopied.text': 'Slevový kód {{promoCode}} zkopírován',
    'promoCodeCopyButton.accessibilityLabel': 'Zkopírovat slevový kód {{promoCode}}',
    'bottomBarSubmitButton.title': 'Vytvořit',
    'priceListTitle.text': 'Ceník',
    'productNotFound.title': 'Produkt nenalezen',
    'productNotFound.message': 'Tento produkt už není v nabídce',
    'campaignNotFound.title': 'Akce nenalezena',
    'campaignNotFound.message': 'Tato akce už neplatí',
  },
  category: {
    'categoryNotFound.title': 'Kategorie nenalezena',
    'categoryNotFound.message': 'Tato kategorie už není v nabídce',
  },
  variants: {
    'header.title': 'Vyberte variantu',
    'nextButton.title': 'Další',
  },
  autoCreation: {
    'header.title': 'Projekty vytvořené pro vás',
    'progress.title': 'Vytváříme vaše projekty…',
    'progress.text': 'Až budou hotové, dáme vám vědět.',
    'progress.button': 'Jak to funguje',
    'nothingToShow.title': 'Žádné návrhy',
    'nothingToShow.text': 'Nenašli jsme vhodné fotky, ze kterých by šlo projekt vytvořit automaticky',
    'permission.title': 'Povolte přístup k fotkám',
    'permission.text': 'Z vašich fotek pak připravíme hotové projekty.',
    'permission.button': 'Odemknout projekty',
    'info.title': 'Jak vznikají projekty vytvořené pro vás?',
    'info.description': 'Vybereme fotky z vašeho telefonu a připravíme z nich hotové návrhy produktů – přímo pro vás.',
    'infoExplanationTime.title': 'Čas',
    'infoExplanationTime.description': 'Projekt máte hned hotový – bez vybírání fotek a skládání od nuly.',
    'infoExplanationQuality.title': 'Kvalita',
    'infoExplanationQuality.description':
      'Vybereme nejlepší fotky a složíme z nich krásné projekty, které můžete rovnou objednat.',
    'infoExplanationControl.title': 'Volnost',
    'infoExplanationControl.description': 'Každý projekt můžete upravit – fotky, rozvržení i texty.',
    'info.button': 'OK',
    'newPropositionLocalNotification.title': 'Máme pro vás nový projekt!',
  },
};
