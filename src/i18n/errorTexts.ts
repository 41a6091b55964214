import type { Language } from './plural';

/** What every page has on board, also one that gets no other texts. */
export const errorTexts = {
  pl: {
    'defaultErrorTitle.text': 'Wystąpił błąd',
    'defaultErrorMessage.text': 'Coś poszło nie tak. Spróbuj ponownie.',
    'defaultErrorButton.title': 'Spróbuj ponownie',
  },
  de: {
    'defaultErrorTitle.text': 'Fehler',
    'defaultErrorMessage.text': 'Etwas ist schiefgelaufen. Bitte versuche es noch einmal.',
    'defaultErrorButton.title': 'Erneut versuchen',
  },
  it: {
    'defaultErrorTitle.text': 'Errore',
    'defaultErrorMessage.text': 'Qualcosa è andato storto. Riprova.',
    'defaultErrorButton.title': 'Riprova',
  },
  fr: {
    'defaultErrorTitle.text': 'Erreur',
    'defaultErrorMessage.text': 'Un problème est survenu. Veuillez réessayer.',
    'defaultErrorButton.title': 'Réessayer',
  },
  en: {
    'defaultErrorTitle.text': 'Error',
    'defaultErrorMessage.text': 'Something went wrong. Please try again.',
    'defaultErrorButton.title': 'Try Again',
  },
  es: {
    'defaultErrorTitle.text': 'Error',
    'defaultErrorMessage.text': 'Algo ha salido mal. Inténtalo de nuevo.',
    'defaultErrorButton.title': 'Reintentar',
  },
  cs: {
    'defaultErrorTitle.text': 'Chyba',
    'defaultErrorMessage.text': 'Něco se nepovedlo. Zkuste to prosím znovu.',
    'defaultErrorButton.title': 'Zkusit znovu',
  },
} as const satisfies Record<Language, object>;
