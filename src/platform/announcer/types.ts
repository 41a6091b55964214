/** Has a screen reader say a text that nobody needs to see. It waits for what is being said. */
export type Announce = (text: string) => void;
