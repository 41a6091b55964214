import type { offer as english } from '../en/offer';
import type { Translation } from '../Translation';

export const offer: Translation<'fr', typeof english> = {
  home: {
    'categoryTitle.text': 'Catégories',
    'progress.text': 'Chargement de l’offre…',
    'banner.accessibilityLabel': 'Bannière : {{promotionTitle}}',
    'autoCreationSectionHeader.text': 'Projets créés pour vous',
    'autoCreationSectionHeader.badge': 'Nouveau',
  },
  productCard: {
    'priceFrom.text': 'Dès',
    'pricePiece.text': 'pièce',
    'variantSelectorTitle.text': 'Choisir un modèle',
    'variantSelectorChange.text': 'Modifier',
    'variantSelectorButton.accessibilityLabel': 'Choisir le modèle du produit',
    'attributeButton.accessibilityLabel': 'Afficher les détails : {{attributeName}}',
    'promoCodeCopied.text': 'Code promo {{promoCode}} copié',
    'promoCodeCopyButton.accessibilityLabel': 'Copier le code promo {{promoCode}}',
    'bottomBarSubmitButton.title': 'Créer',
    'priceListTitle.text': 'Tarifs',
    'productNotFound.title': 'Produit introuvable',
    'productNotFound.message': 'Ce produit n’est plus disponible',
    'campaignNotFound.title': 'Offre introuvable',
    'campaignNotFound.message': 'Cette offre n’est plus disponible',
  },
  category: {
    'categoryNotFound.title': 'Catégorie introuvable',
    'categoryNotFound.message': 'Cette catégorie n’est plus disponible',
  },
  variants: {
    'header.title': 'Choisir un modèle',
    'nextButton.title': 'Suivant',
  },
  autoCreation: {
    'header.title': 'Projets créés pour vous',
    'progress.title': 'Nous créons vos projets…',
    'progress.text': 'Nous vous préviendrons dès qu’ils seront prêts.',
    'progress.button': 'Comment ça marche ?',
    'nothingToShow.title': 'Aucune proposition',
    'nothingToShow.text': 'Nous n’avons pas trouvé de photos permettant de créer un projet automatiquement',
    'permission.title': 'Autorisez l’accès à vos photos',
    'permission.text': 'Nous préparerons des projets prêts à commander avec vos photos.',
    'permission.button': 'Débloquer les projets',
    'info.title': 'Comment créons-nous vos projets ?',
    'info.description':
      'Nous choisissons des photos de votre téléphone et préparons des produits prêts à commander, rien que pour vous.',
    'infoExplanationTime.title': 'Rapidité',
    'infoExplanationTime.description':
      'Votre projet est prêt tout de suite, sans photos à trier ni mise en page à faire.',
    'infoExplanationQuality.title': 'Qualité',
    'infoExplanationQuality.description':
      'Nous choisissons les meilleures photos et composons de beaux projets, prêts à commander.',
    'infoExplanationControl.title': 'Liberté',
    'infoExplanationControl.description': 'Vous pouvez modifier chaque projet : photos, mise en page et textes.',
    'info.button': 'OK',
    'newPropositionLocalNotification.title': 'Un nouveau projet vous attend !',
  },
};
