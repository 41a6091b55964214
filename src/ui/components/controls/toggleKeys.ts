/** Phones have no key for it. */
export const toggleKeys: (toggle: () => void) => object = () => ({});
