import type { payment as english } from '../en/payment';
import type { Translation } from '../Translation';

export const payment: Translation<'fr', typeof english> = {
  deliveryExpress: {
    'title.text': 'La livraison express n’est plus disponible',
    'action.errorMessage.text':
      'Le paiement n’a pas pu être traité. Vous pouvez payer à nouveau depuis « Mes commandes ».',
    'resignationMessage.text':
      'Nous ne pouvons pas traiter votre commande en express.\n\nElle sera traitée dans le délai habituel et son montant sera recalculé automatiquement.',
    'changeMessage.text':
      'La livraison express n’est plus possible à la date prévue.\n\nElle reste possible à une date ultérieure. Si cette date vous convient, confirmez-la ci-dessous.',
    'confirmationButton.title': 'Confirmer',
    'resignationButton.title': 'Livraison standard',
  },
  paymentProviders: {
    'header.title': 'Mode de paiement',
    'nextButton.title': 'Payer',
    'cannotUsePaymentMethodError.text': 'Ce mode de paiement n’est pas disponible',
    'emptyUserDataErrorToast.text': 'Veuillez compléter vos coordonnées',
    'unknownPaymentErrorToast.text': 'Erreur de paiement inconnue',
    'paymentRefusedErrorToast.text': 'Le paiement a été refusé',
    'paymentCancelledErrorToast.text': 'Le paiement a été annulé',
  },
  webviewGate: {
    'header.title': 'Chargement',
  },
  paymentSuccess: {
    'title.text': 'Paiement accepté',
    'description.text':
      'Suivez votre commande dans « Mes commandes ».\n\nNous vous enverrons un e-mail dès qu’elle sera prête à être expédiée.',
    'offerButton.title': 'Boutique',
    'myOrdersButton.title': 'Mes commandes',
  },
  paymentError: {
    'title.text': 'Échec du paiement',
    'description.text': 'Un problème est survenu lors du traitement de votre paiement',
    'offerButton.title': 'Boutique',
    'payAgainButton.title': 'Réessayer',
    'cannotPayAgainError.text': 'Impossible de relancer le paiement',
  },
  paymentDelayConfirmation: {
    'title.text': 'Payer plus tard ?',
    'description.text':
      'Vous pourrez reprendre le paiement depuis « Mes commandes ».\n\nUn paiement déjà lancé sera traité même si vous quittez cet écran.',
    'delayPaymentButton.title': 'Plus tard',
    'stayHereButton.title': 'Rester',
  },
  purchases: {
    'header.title': 'Mes commandes',
    'orderNo.text': 'N° de commande',
    waitingForPayment: 'À payer',
    finished: 'Terminée',
    delivered: 'Terminée',
    canceled: 'Annulée',
    inRealisation: 'En préparation',
    payed: 'En préparation',
    'pagesCountTag.text_one': '{{count}} page',
    'pagesCountTag.text_other': '{{count}} pages',
    'quantityTag.text': 'Qté : {{quantity}}',
    'photosCountTag.text_one': '{{count}} photo',
    'photosCountTag.text_other': '{{count}} photos',
    'emptyListTitle.text': 'Aucune commande',
    'emptyListDescription.text': 'Vos commandes s’afficheront ici',
    'goToProductsButton.title': 'Voir les produits',
  },
  purchasedCartDetails: {
    'header.title': 'Détail de la commande',
    waitingForPayment: 'Votre commande est en attente de paiement',
    finished: 'Votre commande est terminée',
    delivered: 'Votre commande est terminée',
    canceled: 'Votre commande a été annulée',
    inRealisation: 'Votre commande est en préparation',
    payed: 'Votre commande est en préparation',
    'description.text': 'Nous vous informerons par e-mail de chaque changement de statut de votre commande.',
    'deliveryType.text': 'Mode de livraison',
    'followDelivery.text': 'Suivre le colis',
    'delivery.text': 'Livraison',
    'invoiceData.text': 'Facturation',
    'payment.text': 'Paiement',
    'finalPrice.text': 'Total des articles',
    'saldo.text': 'Total',
    'payForOrderButton.title': 'Payer la commande',
    'nip.text': 'N° de TVA {{nip}}',
  },
};
