type Dismiss = () => void;

export interface OpenSheets {
  enter(dismiss: Dismiss, takesTheirPlace: boolean): void;
  leave(dismiss: Dismiss): void;
}

/** On phones one host holds all sheets and lets the next one take the place of the one before. */
export const openSheets: OpenSheets = { enter: () => undefined, leave: () => undefined };
