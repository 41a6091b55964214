/** Phones have no key for it. */
export const choiceKeys: object = {};
