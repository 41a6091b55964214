import type { photos as english } from '../en/photos';
import type { Translation } from '../Translation';

export const photos: Translation<'fr', typeof english> = {
  photoGallery: {
    'header.title': 'Galerie photos',
    // Ends in a no-break space, for the colon that follows.
    'chosenPhotos.text': 'Photos choisies ',
    'nextButton.title': 'Suivant',
    'confirmButton.title': 'Valider',
    'grantMoreAccess.text': 'Autoriser l’accès à toutes les photos',
    'noAlbums.text': 'Aucun album trouvé',
    'recentAlbum.title': 'Récentes',
    'toLittlePhotosSelectedError.text_one': 'Choisissez au moins {{count}} photo (encore {{missingPhotos}})',
    'toLittlePhotosSelectedError.text_other': 'Choisissez au moins {{count}} photos (encore {{missingPhotos}})',
    'toManyPhotosSelectedError.text': 'Vous pouvez choisir {{count}} photos au maximum',
  },
  photoGallerySlider: {
    'choosePhotosCount.text': 'Nombre de photos :',
    'photosCount.text_zero': 'Aucune photo',
    'photosCount.text_one': '{{count}} photo',
    'photosCount.text_other': '{{count}} photos',
    'photosCount.min': 'min. {{min}}',
    'photosCount.max': 'max. {{max}}',
  },
  photosSelection: {
    'header.title': 'Choisir des photos',
    'header.title.single': 'Choisir une photo',
    'tooLongPhotoWidthError.text': 'Photo trop large : {{currentValue}} px (maximum {{expectedValue}} px)',
    'tooLongPhotoHeightError.text': 'Photo trop haute : {{currentValue}} px (maximum {{expectedValue}} px)',
    'tooBigPhotoAreaError.text': 'Définition trop élevée : {{currentValue}} Mpx (maximum {{expectedValue}} Mpx)',
    'tooBigPhotoSizeError.text': 'Fichier trop lourd : {{currentValue}} Mo (maximum {{expectedValue}} Mo)',
    'unhandledExtensionError.text': 'Les photos au format {{currentValue}} ne sont pas acceptées',
  },
  selectionTutorial: {
    'firstStep.title': 'Choisissez vos photos',
    'firstStep.description': 'Touchez les photos que vous souhaitez utiliser',
    'secondStep.title': 'Vérifiez votre sélection',
    'secondStep.description': 'Assurez-vous d’avoir choisi les bonnes photos',
    'buttonClose.title': 'Fermer',
    'buttonNext.title': 'Suivant',
  },
  photoPreview: {
    'multiplyPhoto.text': 'Nombre d’exemplaires',
    'okButton.title': 'OK',
    'unselectButton.title': 'Retirer',
    'outerField.accessibilityLabel': 'Fermer l’aperçu de la photo',
    'minusButton.accessibilityLabel': 'Diminuer la quantité',
    'plusButton.accessibilityLabel': 'Augmenter la quantité',
  },
  galleryPermissions: {
    'settingsButton.title': 'Réglages',
    'selectButton.title': 'Choisir des photos',
    'nextButton.title': 'Suivant',
    'grantAccessTitle.text': 'Accès à vos photos',
    'grantAccessFromUndetermined.text': 'Autorisez l’application à accéder à vos photos',
    'grantAccessFromLimited.text': 'Autorisez l’application à accéder à toutes vos photos',
    'grantAccessFromDenied.text': 'L’application n’a pas accès à vos photos. Autorisez-le dans les réglages.',
    'infoBadge.text': 'Info',
    'infoTitle.text': 'Pourquoi cet accès ?',
    'infoSubtitle.text': 'Pour créer des produits avec vos propres photos',
  },
};
