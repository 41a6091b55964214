type Dismiss = () => void;

export interface OpenSheets {
  enter(dismiss: Dismiss, takesTheirPlace: boolean): void;
  leave(dismiss: Dismiss): void;
}

const open = new Set<Dismiss>();

/** In a browser each sheet has a host of its own, which knows no others: here they make room for each other. */
export const openSheets: OpenSheets = {
  enter(dismiss, takesTheirPlace) {
    if (takesTheirPlace) for (const other of open) if (other !== dismiss) other();
    open.add(dismiss);
  },
  leave: (dismiss) => void open.delete(dismiss),
};
