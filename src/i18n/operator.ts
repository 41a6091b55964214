/** The firms that the newsletter consent names. These are samples: the operator puts in its own before a release. */
export const operator = {
  company: 'Quillmere sp. z o.o.',
  address: 'ul. Przykładowa 1, 00-001 Warszawa',
  groupFirms:
    'Dalvenport sp. z o.o. (Kraków), Ruskwell sp. z o.o. (Poznań), Anna Przykładowa – Studio Fotograficzne (Łódź)',
} as const;
