import type { payment as english } from '../en/payment';
import type { Translation } from '../Translation';

export const payment: Translation<'de', typeof english> = {
  deliveryExpress: {
    'title.text': 'Expresslieferung nicht mehr verfügbar',
    'action.errorMessage.text':
      'Die Zahlung konnte nicht verarbeitet werden. Du kannst sie unter „Meine Bestellungen“ wiederholen.',
    'resignationMessage.text':
      'Wir können deine Bestellung nicht als Expressauftrag bearbeiten.\n\nSie wird in der üblichen Zeit bearbeitet, und wir berechnen den Betrag automatisch neu.',
    'changeMessage.text':
      'Zum gebuchten Termin ist keine Expresslieferung mehr möglich.\n\nZu einem späteren Termin geht es noch. Wenn er dir passt, bestätige ihn unten.',
    'confirmationButton.title': 'Bestätigen',
    'resignationButton.title': 'Ohne Express',
  },
  paymentProviders: {
    'header.title': 'Zahlungsart',
    'nextButton.title': 'Jetzt bezahlen',
    'cannotUsePaymentMethodError.text': 'Diese Zahlungsart ist gerade nicht möglich',
    'emptyUserDataErrorToast.text': 'Bitte vervollständige deine Daten',
    'unknownPaymentErrorToast.text': 'Unbekannter Fehler bei der Zahlung',
    'paymentRefusedErrorToast.text': 'Die Zahlung wurde abgelehnt',
    'paymentCancelledErrorToast.text': 'Die Zahlung wurde abgebrochen',
  },
  webviewGate: {
    'header.title': 'Wird geladen',
  },
  paymentSuccess: {
    'title.text': 'Zahlung erfolgreich',
    'description.text':
      'Den Stand deiner Bestellung siehst du unter „Meine Bestellungen“.\n\nSobald sie versandfertig ist, schicken wir dir eine E-Mail.',
    'offerButton.title': 'Zum Shop',
    'myOrdersButton.title': 'Meine Bestellungen',
  },
  paymentError: {
    'title.text': 'Zahlung fehlgeschlagen',
    'description.text': 'Bei deiner Zahlung ist ein Problem aufgetreten',
    'offerButton.title': 'Zum Shop',
    'payAgainButton.title': 'Erneut versuchen',
    'cannotPayAgainError.text': 'Die Zahlung lässt sich nicht wiederholen',
  },
  paymentDelayConfirmation: {
    'title.text': 'Später bezahlen?',
    'description.text':
      'Du kannst die Zahlung unter „Meine Bestellungen“ nachholen.\n\nEine schon begonnene Zahlung wird auch dann verarbeitet, wenn du diese Seite verlässt.',
    'delayPaymentButton.title': 'Später',
    'stayHereButton.title': 'Hierbleiben',
  },
  purchases: {
    'header.title': 'Meine Bestellungen',
    'orderNo.text': 'Bestellnummer',
    waitingForPayment: 'Zahlung offen',
    finished: 'Abgeschlossen',
    delivered: 'Abgeschlossen',
    canceled: 'Storniert',
    inRealisation: 'In Bearbeitung',
    payed: 'In Bearbeitung',
    'pagesCountTag.text_one': '{{count}} Seite',
    'pagesCountTag.text_other': '{{count}} Seiten',
    'quantityTag.text': '{{quantity}} Stück',
    'photosCountTag.text_one': '{{count}} Foto',
    'photosCountTag.text_other': '{{count}} Fotos',
    'emptyListTitle.text': 'Noch keine Bestellungen',
    'emptyListDescription.text': 'Hier findest du später deine Bestellungen',
    'goToProductsButton.title': 'Zu den Produkten',
  },
  purchasedCartDetails: {
    'header.title': 'Bestelldetails',
    waitingForPayment: 'Deine Bestellung wartet auf die Zahlung',
    finished: 'Deine Bestellung ist abgeschlossen',
    delivered: 'Deine Bestellung ist abgeschlossen',
    canceled: 'Deine Bestellung wurde storniert',
    inRealisation: 'Deine Bestellung ist in Bearbeitung',
    payed: 'Deine Bestellung ist in Bearbeitung',
    'description.text': 'Wir informieren dich per E-Mail über jede Änderung des Bestellstatus.',
    'deliveryType.text': 'Versandart',
    'followDelivery.text': 'Sendung verfolgen',
    'delivery.text': 'Lieferung',
    'invoiceData.text': 'Rechnungsdaten',
    'payment.text': 'Zahlung',
    'finalPrice.text': 'Warenwert',
    'saldo.text': 'Gesamtbetrag',
    'payForOrderButton.title': 'Bestellung bezahlen',
    'nip.text': 'USt-IdNr. {{nip}}',
  },
};
