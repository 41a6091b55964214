import type { payment as english } from '../en/payment';
import type { Translation } from '../Translation';

export const payment: Translation<'it', typeof english> = {
  deliveryExpress: {
    'title.text': 'La consegna espressa non è più disponibile',
    'action.errorMessage.text':
      'Non è stato possibile elaborare il pagamento. Puoi pagare di nuovo da “I miei ordini”.',
    'resignationMessage.text':
      'Non possiamo gestire il tuo ordine in modalità espressa.\n\nLo prepareremo nei tempi standard e ricalcoleremo automaticamente l’importo.',
    'changeMessage.text':
      'La consegna espressa non è più possibile nella data prevista.\n\nÈ ancora possibile in una data successiva. Se ti va bene, confermala qui sotto.',
    'confirmationButton.title': 'Conferma',
    'resignationButton.title': 'Consegna standard',
  },
  paymentProviders: {
    'header.title': 'Metodo di pagamento',
    'nextButton.title': 'Paga ora',
    'cannotUsePaymentMethodError.text': 'Questo metodo di pagamento non è disponibile',
    'emptyUserDataErrorToast.text': 'Completa i tuoi dati',
    'unknownPaymentErrorToast.text': 'Errore di pagamento sconosciuto',
    'paymentRefusedErrorToast.text': 'Il pagamento è stato rifiutato',
    'paymentCancelledErrorToast.text': 'Il pagamento è stato annullato',
  },
  webviewGate: {
    'header.title': 'Caricamento',
  },
  paymentSuccess: {
    'title.text': 'Pagamento riuscito',
    'description.text':
      'Puoi seguire lo stato dell’ordine in “I miei ordini”.\n\nTi invieremo un’e-mail quando sarà pronto per la spedizione.',
    'offerButton.title': 'Torna al negozio',
    'myOrdersButton.title': 'I miei ordini',
  },
  paymentError: {
    'title.text': 'Pagamento non riuscito',
    'description.text': 'Si è verificato un problema con il tuo pagamento',
    'offerButton.title': 'Torna al negozio',
    'payAgainButton.title': 'Riprova',
    'cannotPayAgainError.text': 'Impossibile ripetere il pagamento',
  },
  paymentDelayConfirmation: {
    'title.text': 'Pagare più tardi?',
    'description.text':
      'Potrai riprendere il pagamento da “I miei ordini”.\n\nUn pagamento già avviato verrà elaborato anche se lasci questa schermata.',
    'delayPaymentButton.title': 'Più tardi',
    'stayHereButton.title': 'Resta qui',
  },
  purchases: {
    'header.title': 'I miei ordini',
    'orderNo.text': 'N. ordine',
    waitingForPayment: 'Da pagare',
    finished: 'Completato',
    delivered: 'Completato',
    canceled: 'Annullato',
    inRealisation: 'In lavorazione',
    payed: 'In lavorazione',
    'pagesCountTag.text_one': '{{count}} pagina',
    'pagesCountTag.text_other': '{{count}} pagine',
    'quantityTag.text': 'Qtà: {{quantity}}',
    'photosCountTag.text_one': '{{count}} foto',
    'photosCountTag.text_other': '{{count}} foto',
    'emptyListTitle.text': 'Nessun ordine',
    'emptyListDescription.text': 'Qui troverai i tuoi ordini',
    'goToProductsButton.title': 'Vai ai prodotti',
  },
  purchasedCartDetails: {
    'header.title': 'Dettagli dell’ordine',
    waitingForPayment: 'Il tuo ordine è in attesa di pagamento',
    finished: 'Il tuo ordine è stato completato',
    delivered: 'Il tuo ordine è stato completato',
    canceled: 'Il tuo ordine è stato annullato',
    inRealisation: 'Il tuo ordine è in lavorazione',
    payed: 'Il tuo ordine è in lavorazione',
    'description.text': 'Ti informeremo via e-mail di ogni cambiamento dello stato dell’ordine.',
    'deliveryType.text': 'Metodo di consegna',
    'followDelivery.text': 'Segui la spedizione',
    'delivery.text': 'Consegna',
    'invoiceData.text': 'Dati di fatturazione',
    'payment.text': 'Pagamento',
    'finalPrice.text': 'Totale prodotti',
    'saldo.text': 'Totale',
    'payForOrderButton.title': 'Paga l’ordine',
    'nip.text': 'Partita IVA {{nip}}',
  },
};
