type Dismiss = () => void;

export interface OpenSheets {
  enter(dismiss: Dismiss, takesTheirPlace: boolean): void;
  leave(dismiss: Dismiss): void;
  dismissAll(): void;
}

const open = new Set<Dismiss>();

/** On phones one host holds all sheets and lets the next one take the place of the one before. */
export const openSheets: OpenSheets = {
  enter: (dismiss) => void open.add(dismiss),
  leave: (dismiss) => void open.delete(dismiss),
  dismissAll: () => open.forEach((dismiss) => dismiss()),
};
