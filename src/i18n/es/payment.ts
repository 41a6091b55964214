import type { payment as english } from '../en/payment';
import type { Translation } from '../Translation';

export const payment: Translation<'es', typeof english> = {
  deliveryExpress: {
    'title.text': 'El envío exprés ya no está disponible',
    'action.errorMessage.text': 'No se ha podido procesar el pago. Puedes pagar de nuevo desde «Mis pedidos».',
    'resignationMessage.text':
      'No podemos tramitar tu pedido como exprés.\n\nLo prepararemos en el plazo habitual y recalcularemos el importe automáticamente.',
    'changeMessage.text':
      'El envío exprés ya no es posible en la fecha prevista.\n\nTodavía es posible en una fecha posterior. Si te va bien, confírmala abajo.',
    'confirmationButton.title': 'Confirmar',
    'resignationButton.title': 'Envío estándar',
  },
  paymentProviders: {
    'header.title': 'Forma de pago',
    'nextButton.title': 'Pagar ahora',
    'cannotUsePaymentMethodError.text': 'No se puede usar esta forma de pago',
    'emptyUserDataErrorToast.text': 'Completa tus datos',
    'unknownPaymentErrorToast.text': 'Error de pago desconocido',
    'paymentRefusedErrorToast.text': 'El pago se ha rechazado',
    'paymentCancelledErrorToast.text': 'El pago se ha cancelado',
  },
  webviewGate: {
    'header.title': 'Cargando',
  },
  paymentSuccess: {
    'title.text': 'Pago realizado',
    'description.text':
      'Puedes seguir el estado del pedido en «Mis pedidos».\n\nTe enviaremos un correo cuando esté listo para el envío.',
    'offerButton.title': 'Ir a la tienda',
    'myOrdersButton.title': 'Mis pedidos',
  },
  paymentError: {
    'title.text': 'El pago ha fallado',
    'description.text': 'Ha habido un problema al procesar tu pago',
    'offerButton.title': 'Ir a la tienda',
    'payAgainButton.title': 'Reintentar',
    'cannotPayAgainError.text': 'No se puede repetir el pago',
  },
  paymentDelayConfirmation: {
    'title.text': '¿Pagar más tarde?',
    'description.text':
      'Podrás retomar el pago desde «Mis pedidos».\n\nSi el pago ya está en curso, se procesará aunque salgas de esta pantalla.',
    'delayPaymentButton.title': 'Más tarde',
    'stayHereButton.title': 'Quedarme',
  },
  purchases: {
    'header.title': 'Mis pedidos',
    'orderNo.text': 'N.º de pedido',
    waitingForPayment: 'Pendiente de pago',
    finished: 'Completado',
    delivered: 'Completado',
    canceled: 'Cancelado',
    inRealisation: 'En preparación',
    payed: 'En preparación',
    'pagesCountTag.text_one': '{{count}} página',
    'pagesCountTag.text_other': '{{count}} páginas',
    'quantityTag.text': 'Cant.: {{quantity}}',
    'photosCountTag.text_one': '{{count}} foto',
    'photosCountTag.text_other': '{{count}} fotos',
    'emptyListTitle.text': 'Todavía no hay pedidos',
    'emptyListDescription.text': 'Aquí aparecerán tus pedidos',
    'goToProductsButton.title': 'Ver los productos',
  },
  purchasedCartDetails: {
    'header.title': 'Detalles del pedido',
    waitingForPayment: 'Tu pedido está pendiente de pago',
    finished: 'Tu pedido se ha completado',
    delivered: 'Tu pedido se ha completado',
    canceled: 'Tu pedido se ha cancelado',
    inRealisation: 'Tu pedido está en preparación',
    payed: 'Tu pedido está en preparación',
    'description.text': 'Te informaremos por correo electrónico de cada cambio en el estado del pedido.',
    'deliveryType.text': 'Forma de envío',
    'followDelivery.text': 'Seguir el envío',
    'delivery.text': 'Entrega',
    'invoiceData.text': 'Datos de facturación',
    'payment.text': 'Pago',
    'finalPrice.text': 'Total de productos',
    'saldo.text': 'Total',
    'payForOrderButton.title': 'Pagar el pedido',
    'nip.text': 'NIF {{nip}}',
  },
};
