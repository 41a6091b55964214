import type { payment as english } from '../en/payment';
import type { Translation } from '../Translation';

export const payment: Translation<'pl', typeof english> = {
  deliveryExpress: {
    'title.text': 'Dostawa ekspresowa nie jest już dostępna',
    'action.errorMessage.text':
      'Nie udało się przetworzyć płatności. Możesz zapłacić ponownie w zakładce „Moje zamówienia”.',
    'resignationMessage.text':
      'Nie możemy zrealizować Twojego zamówienia w trybie ekspresowym.\n\nZrealizujemy je w standardowym terminie, a jego wartość przeliczymy automatycznie.',
    'changeMessage.text':
      'Dostawa ekspresowa w zamówionym terminie nie jest już możliwa.\n\nJest jednak możliwa w późniejszym terminie. Jeśli Ci odpowiada, potwierdź go poniżej.',
    'confirmationButton.title': 'Potwierdź',
    'resignationButton.title': 'Dostawa zwykła',
  },
  paymentProviders: {
    'header.title': 'Sposób płatności',
    'nextButton.title': 'Zapłać',
    'cannotUsePaymentMethodError.text': 'Nie można użyć tego sposobu płatności',
    'emptyUserDataErrorToast.text': 'Uzupełnij swoje dane',
    'unknownPaymentErrorToast.text': 'Nieznany błąd płatności',
    'paymentRefusedErrorToast.text': 'Płatność została odrzucona',
    'paymentCancelledErrorToast.text': 'Płatność została anulowana',
  },
  webviewGate: {
    'header.title': 'Wczytywanie',
  },
  paymentSuccess: {
    'title.text': 'Płatność przyjęta',
    'description.text':
      'Status zamówienia sprawdzisz w zakładce „Moje zamówienia”.\n\nGdy zamówienie będzie gotowe do wysyłki, wyślemy Ci e-mail.',
    'offerButton.title': 'Kupuj dalej',
    'myOrdersButton.title': 'Moje zamówienia',
  },
  paymentError: {
    'title.text': 'Płatność się nie powiodła',
    'description.text': 'Nie udało się przetworzyć Twojej płatności',
    'offerButton.title': 'Kupuj dalej',
    'payAgainButton.title': 'Spróbuj ponownie',
    'cannotPayAgainError.text': 'Nie można ponowić płatności',
  },
  paymentDelayConfirmation: {
    'title.text': 'Zapłacić później?',
    'description.text':
      'Do płatności możesz wrócić w zakładce „Moje zamówienia”.\n\nJeśli płatność już trwa, zostanie przetworzona także po wyjściu z tego ekranu.',
    'delayPaymentButton.title': 'Później',
    'stayHereButton.title': 'Zostań',
  },
  purchases: {
    'header.title': 'Moje zamówienia',
    'orderNo.text': 'Nr zamówienia',
    waitingForPayment: 'Czeka na płatność',
    finished: 'Zrealizowane',
    delivered: 'Zrealizowane',
    canceled: 'Anulowane',
    inRealisation: 'W realizacji',
    payed: 'W realizacji',
    'pagesCountTag.text': '{{count}} stron',
    'pagesCountTag.text_zero': '{{count}} stron',
    'pagesCountTag.text_one': '{{count}} strona',
    'pagesCountTag.text_few': '{{count}} strony',
    'pagesCountTag.text_many': '{{count}} stron',
    'quantityTag.text': '{{quantity}} szt.',
    'photosCountTag.text': '{{count}} zdjęć',
    'photosCountTag.text_zero': '{{count}} zdjęć',
    'photosCountTag.text_one': '{{count}} zdjęcie',
    'photosCountTag.text_few': '{{count}} zdjęcia',
    'photosCountTag.text_many': '{{count}} zdjęć',
    'emptyListTitle.text': 'Nie masz jeszcze zamówień',
    'emptyListDescription.text': 'Tu pojawią się Twoje zamówienia',
    'goToProductsButton.title': 'Przejdź do produktów',
  },
  purchasedCartDetails: {
    'header.title': 'Szczegóły zamówienia',
    waitingForPayment: 'Zamówienie czeka na płatność',
    finished: 'Zamówienie zostało zrealizowane',
    delivered: 'Zamówienie zostało zrealizowane',
    canceled: 'Zamówienie zostało anulowane',
    inRealisation: 'Zamówienie jest w realizacji',
    payed: 'Zamówienie jest w realizacji',
    'description.text': 'O każdej zmianie statusu zamówienia poinformujemy Cię e-mailem.',
    'deliveryType.text': 'Sposób dostawy',
    'followDelivery.text': 'Śledź przesyłkę',
    'delivery.text': 'Dostawa',
    'invoiceData.text': 'Dane do faktury',
    'payment.text': 'Płatność',
    'finalPrice.text': 'Wartość produktów',
    'saldo.text': 'Razem',
    'payForOrderButton.title': 'Zapłać za zamówienie',
    'nip.text': 'NIP {{nip}}',
  },
};
