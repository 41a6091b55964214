/** The system's own small window, with a button that closes it. */
export type ShowSystemAlert = (title: string) => void;
