import type { offer as english } from '../en/offer';
import type { Translation } from '../Translation';

export const offer: Translation<'es', typeof english> = {
  home: {
    'categoryTitle.text': 'Categorías',
    'progress.text': 'Cargando la oferta…',
    'banner.accessibilityLabel': 'Banner: {{promotionTitle}}',
    'autoCreationSectionHeader.text': 'Proyectos creados para ti',
    'autoCreationSectionHeader.badge': 'Nuevo',
  },
  productCard: {
    'priceFrom.text': 'Desde',
    'pricePiece.text': 'ud.',
    'variantSelectorTitle.text': 'Elige una variante',
    'variantSelectorChange.text': 'Cambiar',
    'variantSelectorButton.accessibilityLabel': 'Elegir una variante del producto',
    'attributeButton.accessibilityLabel': 'Ver los detalles: {{attributeName}}',
    'promoCodeCopied.text': 'Código {{promoCode}} copiado',
    'promoCodeCopyButton.accessibilityLabel': 'Copiar el código {{promoCode}}',
    'bottomBarSubmitButton.title': 'Crear',
    'priceListTitle.text': 'Lista de precios',
    'productNotFound.title': 'Producto no encontrado',
    'productNotFound.message': 'Este producto ya no está disponible',
    'campaignNotFound.title': 'Promoción no encontrada',
    'campaignNotFound.message': 'Esta promoción ya no está disponible',
  },
  category: {
    'categoryNotFound.title': 'Categoría no encontrada',
    'categoryNotFound.message': 'Esta categoría ya no está disponible',
  },
  variants: {
    'header.title': 'Elige una variante',
    'nextButton.title': 'Siguiente',
  },
  autoCreation: {
    'header.title': 'Proyectos creados para ti',
    'progress.title': 'Estamos creando tus proyectos…',
    'progress.text': 'Te avisaremos cuando estén listos.',
    'progress.button': 'Descubre cómo funciona',
    'nothingToShow.title': 'No hay propuestas',
    'nothingToShow.text': 'No hemos encontrado fotos adecuadas para crear un proyecto automáticamente',
    'permission.title': 'Permite el acceso a tus fotos',
    'permission.text': 'Así prepararemos proyectos listos con tus fotos.',
    'permission.button': 'Desbloquear proyectos',
    'info.title': '¿Cómo se crean los proyectos para ti?',
    'info.description': 'Elegimos fotos de tu móvil y preparamos propuestas de productos ya listas, a tu medida.',
    'infoExplanationTime.title': 'Tiempo',
    'infoExplanationTime.description':
      'Tienes un proyecto listo al instante, sin elegir fotos ni maquetarlo todo desde cero.',
    'infoExplanationQuality.title': 'Calidad',
    'infoExplanationQuality.description':
      'Elegimos las mejores fotos y creamos con ellas proyectos bonitos, listos para pedir.',
    'infoExplanationControl.title': 'Libertad',
    'infoExplanationControl.description': 'Puedes editar cada proyecto: las fotos, el diseño y los textos.',
    'info.button': 'OK',
    'newPropositionLocalNotification.title': '¡Tenemos un nuevo proyecto para ti!',
  },
};
