import type { photos as english } from '../en/photos';
import type { Translation } from '../Translation';

export const photos: Translation<'it', typeof english> = {
  photoGallery: {
    'header.title': 'Galleria fotografica',
    'chosenPhotos.text': 'Foto scelte',
    'nextButton.title': 'Avanti',
    'confirmButton.title': 'Conferma',
    'grantMoreAccess.text': 'Consenti l’accesso a tutte le foto',
    'noAlbums.text': 'Nessun album trovato',
    'toLittlePhotosSelectedError.text_one': 'Scegli almeno {{count}} foto (ancora {{missingPhotos}})',
    'toLittlePhotosSelectedError.text_other': 'Scegli almeno {{count}} foto (ancora {{missingPhotos}})',
    'toManyPhotosSelectedError.text': 'Puoi scegliere al massimo {{count}} foto',
  },
  photoGallerySlider: {
    'choosePhotosCount.text': 'Imposta il numero di foto:',
    'photosCount.text': '{{count}} foto',
    'photosCount.min': 'min. {{min}}',
    'photosCount.max': 'max. {{max}}',
  },
  photosSelection: {
    'header.title': 'Scegli le foto',
    'header.title.single': 'Scegli la foto',
    'tooLongPhotoWidthError.text': 'La foto è troppo larga: {{currentValue}} px (massimo {{expectedValue}} px)',
    'tooLongPhotoHeightError.text': 'La foto è troppo alta: {{currentValue}} px (massimo {{expectedValue}} px)',
    'tooBigPhotoAreaError.text': 'La risoluzione è troppo alta: {{currentValue}} MP (massimo {{expectedValue}} MP)',
    'tooBigPhotoSizeError.text': 'Il file è troppo grande: {{currentValue}} MB (massimo {{expectedValue}} MB)',
    'unhandledExtensionError.text': 'Le foto in formato {{currentValue}} non sono supportate',
  },
  selectionTutorial: {
    'firstStep.title': 'Scegli le foto',
    'firstStep.description': 'Tocca le foto che vuoi usare',
    'secondStep.title': 'Controlla la selezione',
    'secondStep.description': 'Assicurati di aver scelto le foto giuste',
    'buttonClose.title': 'Chiudi',
    'buttonNext.title': 'Avanti',
  },
  photoPreview: {
    'multiplyPhoto.text': 'Numero di copie',
    'okButton.title': 'OK',
    'unselectButton.title': 'Deseleziona',
    'outerField.accessibilityLabel': 'Chiudi l’anteprima della foto',
    'minusButton.accessibilityLabel': 'Riduci la quantità',
    'plusButton.accessibilityLabel': 'Aumenta la quantità',
  },
  galleryPermissions: {
    'settingsButton.title': 'Impostazioni',
    'selectButton.title': 'Scegli le foto',
    'nextButton.title': 'Avanti',
    'grantAccessTitle.text': 'Accesso alle foto',
    'grantAccessFromUndetermined.text': 'Consenti all’app di accedere alle tue foto',
    'grantAccessFromLimited.text': 'Consenti all’app di accedere a tutte le tue foto',
    'grantAccessFromDenied.text': 'L’app non può accedere alle foto. Attiva l’accesso nelle impostazioni.',
    'infoBadge.text': 'Info',
    'infoTitle.text': 'Perché ci serve l’accesso alle foto?',
    'infoSubtitle.text': 'Per farti creare prodotti con le tue foto',
  },
};
