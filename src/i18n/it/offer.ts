import type { offer as english } from '../en/offer';
import type { Translation } from '../Translation';

export const offer: Translation<'it', typeof english> = {
  home: {
    'categoryTitle.text': 'Categorie',
    'progress.text': 'Caricamento dell’offerta…',
    'banner.accessibilityLabel': 'Banner: {{promotionTitle}}',
    'autoCreationSectionHeader.text': 'Progetti creati per te',
    'autoCreationSectionHeader.badge': 'Novità',
  },
  productCard: {
    'priceFrom.text': 'Da',
    'pricePiece.text': 'pezzo',
    'variantSelectorTitle.text': 'Scegli la variante',
    'variantSelectorChange.text': 'Cambia',
    'variantSelectorButton.accessibilityLabel': 'Scegli la variante del prodotto',
    'attributeButton.accessibilityLabel': 'Mostra i dettagli: {{attributeName}}',
    'promoCodeCopied.text': 'Codice sconto {{promoCode}} copiato',
    'promoCodeCopyButton.accessibilityLabel': 'Copia il codice sconto {{promoCode}}',
    'bottomBarSubmitButton.title': 'Crea',
    'priceListTitle.text': 'Listino prezzi',
    'productNotFound.title': 'Prodotto non trovato',
    'productNotFound.message': 'Questo prodotto non è più disponibile',
    'campaignNotFound.title': 'Promozione non trovata',
    'campaignNotFound.message': 'Questa promozione non è più disponibile',
  },
  category: {
    'categoryNotFound.title': 'Categoria non trovata',
    'categoryNotFound.message': 'Questa categoria non è più disponibile',
  },
  variants: {
    'header.title': 'Scegli la variante',
    'nextButton.title': 'Avanti',
  },
  autoCreation: {
    'header.title': 'Progetti creati per te',
    'progress.title': 'Stiamo creando i tuoi progetti…',
    'progress.text': 'Ti avviseremo quando saranno pronti.',
    'progress.button': 'Scopri come funziona',
    'nothingToShow.title': 'Nessuna proposta',
    'nothingToShow.text': 'Non abbiamo trovato foto adatte per creare un progetto automaticamente',
    'permission.title': 'Consenti l’accesso alle foto',
    'permission.text': 'Così potremo creare dei progetti con le tue foto.',
    'permission.button': 'Sblocca i progetti',
    'info.title': 'Come nascono i progetti creati per te?',
    'info.description':
      'Scegliamo le foto dal tuo telefono e prepariamo proposte di prodotti già pronte, su misura per te.',
    'infoExplanationTime.title': 'Tempo',
    'infoExplanationTime.description':
      'Hai subito un progetto pronto, senza dover scegliere le foto e impaginare tutto da zero.',
    'infoExplanationQuality.title': 'Qualità',
    'infoExplanationQuality.description':
      'Scegliamo le foto migliori e le impaginiamo in progetti curati, pronti da ordinare.',
    'infoExplanationControl.title': 'Libertà',
    'infoExplanationControl.description': 'Puoi modificare ogni progetto: foto, layout e testi.',
    'info.button': 'OK',
    'newPropositionLocalNotification.title': 'C’è un nuovo progetto per te!',
  },
};
